namespace Brinewake.Core.Abilities;

/// <summary>The class of the ability, where it is not called like its kind; none for kinds that nothing makes any more.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MakesAttribute(string? ability) : Attribute
{
    public string? Ability => ability;
}
