namespace Brinewake.Battle.Raids;

/// <summary>How the ships of a raid go from fight to fight.</summary>
public static class RaidShips
{
    extension(RaidDataManager raid)
    {
        public void LoadPlayerShip(Ship ship) { }
        public void LoadEnemyShip(Ship ship) { }
        public void PreparePlayerShipToRaidBattle(Ship ship, SimpleBattleLogic rules) { }
        public void PrepareEnemyShipToRaidBattle(Ship ship, SimpleBattleLogic rules) { }
        public void SavePlayerShip(Ship ship, List<ShipDamageInfo> holes) { }
        public void SaveEnemyShip(Ship ship, List<ShipDamageInfo> holes) { }
    }
}
