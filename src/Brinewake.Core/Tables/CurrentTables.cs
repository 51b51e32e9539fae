namespace Brinewake.Core.Tables;

/// <summary>Makes <c>GameParameters.battleMaxDistance</c> refer to the running game.</summary>
public static class CurrentTables
{
    internal static readonly PerWorld<GameParameterTable> parameters = new();
    public static GameParameterTable GameParameters => parameters.Value;
}
