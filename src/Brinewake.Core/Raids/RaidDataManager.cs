namespace Brinewake.Core.Raids;

/// <summary>The running raid.</summary>
public sealed class RaidDataManager
{
    public bool IsEnded => true;
    public BattleParameters NextBattleParameters => UserProfile.battleParameters!;
    public List<RaidShipData> PlayerShips => [];
    /// <summary>The ship that fights next.</summary>
    public RaidShipData? CurrentPlayerShipData => null;
    /// <summary>An enemy that has won as it was left.</summary>
    public RaidShipData? CurrentEnemyShipData => null;
    /// <summary>Those that the player put on a ship, and those that belong to its build.</summary>
    public List<string> GetShipAmulets(string uniqueId) =>
        [.. UserProfile.Instance.amuletsStorage.GetShipAmulets(uniqueId, AmuletStorageType.Raid), .. RaidSettings.Instance.GetPredefinedAmuletsForBuild(uniqueId) ?? []];

    public int GetPlayerActiveShipIndex() => -1;
    public void PrepareForNextBattle() { }
}
