namespace Brinewake.GameServer.Storage;

/// <summary>A ship that somebody left to be fought.</summary>
public sealed record Build(string Id, string Mode, long Player, string Name, string Info, string Packed, int Rating, int Power)
{
    /// <summary>The player of builds that designers wrote.</summary>
    public const long Nobody = 0;
}
