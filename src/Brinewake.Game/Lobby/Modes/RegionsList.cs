namespace Brinewake.Lobby.Modes;

/// <summary>The regions of the campaign.</summary>
public static class RegionsList
{
    static readonly PerWorld<Remembered> remembered = new();

    /// <summary>The player has reached a region that he has not seen opening yet.</summary>
    public static bool PlayerUnlockRegion { get => remembered.Value.PlayerUnlockRegion; set => remembered.Value.PlayerUnlockRegion = value; }

    sealed class Remembered { public bool PlayerUnlockRegion; }
}
