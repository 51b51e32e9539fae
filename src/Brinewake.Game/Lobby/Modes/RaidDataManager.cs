namespace Brinewake.Lobby.Modes;

/// <summary>The running raid.</summary>
public sealed class RaidDataManager
{
    public bool IsEnded => true;
    public BattleParameters NextBattleParameters => UserProfile.battleParameters!;
    public void LoadPlayerShip(Ship ship) { }
    public void LoadEnemyShip(Ship ship) { }
    public void PreparePlayerShipToRaidBattle(Ship ship, SimpleBattleLogic rules) { }
    public void PrepareEnemyShipToRaidBattle(Ship ship, SimpleBattleLogic rules) { }
    public void SavePlayerShip(Ship ship, List<ShipDamageInfo> holes) { }
    public void SaveEnemyShip(Ship ship, List<ShipDamageInfo> holes) { }
}
