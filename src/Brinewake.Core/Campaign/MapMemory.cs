namespace Brinewake.Core.Campaign;

/// <summary>What this device remembers of the player's visits to the map.</summary>
public static class MapMemory
{
    const string VictoryUnseen = "NeedCampaignButtonAnimationDoneShow";

    /// <summary>A stage was won, and the map has not shown it yet.</summary>
    public static bool IsVictoryUnseen
    {
        get => World.Current.Preferences.Number(VictoryUnseen) == 1;
        set => World.Current.Preferences.Set(VictoryUnseen, value ? 1 : 0);
    }

    public static bool WasRegionOpened(int map, int region) => World.Current.Preferences.Number(KeyOf(map, region)) == 1;
    public static void RegionOpened(int map, int region) => World.Current.Preferences.Set(KeyOf(map, region), 1);

    static string KeyOf(int map, int region) => $"was_opened_region_{map}_{region}";
}
