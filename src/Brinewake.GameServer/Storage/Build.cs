namespace Brinewake.GameServer.Storage;

/// <summary>A stored ship for others to fight.</summary>
public sealed record Build(string Id, string Mode, long Player, string Name, string Info, string Packed, int Rating, int Power)
{
    /// <summary>The player number of predefined builds.</summary>
    public const long Nobody = 0;
}
