/*
 * Answers questions about a raid with fixed values: the raid counts as ended, no ship is current
 * and the active index is -1. The battle parameters alone come from elsewhere, read anew from the
 * profile on each access.
 */
namespace Brinewake.Lobby.Modes;

/// <summary>The running raid.</summary>
public sealed class RaidDataManager
{
    public bool IsEnded => true;
    public BattleParameters NextBattleParameters => UserProfile.battleParameters!;
    /// <summary>
    /// Each access builds a new empty list, so a ship added to one result does not show in the
    /// next.
    /// </summary>
    public List<RaidShipData> PlayerShips => [];
    /// <summary>The ship that fights next.</summary>
    public RaidShipData? CurrentPlayerShipData => null;
    /// <summary>An enemy that has won as it was left.</summary>
    public RaidShipData? CurrentEnemyShipData => null;
    public int GetPlayerActiveShipIndex() => -1;
    public void PrepareForNextBattle() { }
    public void LoadPlayerShip(Ship ship) { }
    public void LoadEnemyShip(Ship ship) { }
    public void PreparePlayerShipToRaidBattle(Ship ship, SimpleBattleLogic rules) { }
    public void PrepareEnemyShipToRaidBattle(Ship ship, SimpleBattleLogic rules) { }
    public void SavePlayerShip(Ship ship, List<ShipDamageInfo> holes) { }
    public void SaveEnemyShip(Ship ship, List<ShipDamageInfo> holes) { }
}
