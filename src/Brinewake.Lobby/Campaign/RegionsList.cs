namespace Brinewake.Lobby.Campaign;

/// <summary>The regions of the campaign.</summary>
public static class RegionsList
{
    /// <summary>The player has reached a region that he has not seen opening yet.</summary>
    public static bool PlayerUnlockRegion { get => UserProfile.PlayerUnlockRegion; set => UserProfile.PlayerUnlockRegion = value; }
}
