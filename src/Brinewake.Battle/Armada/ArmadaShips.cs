namespace Brinewake.Battle.Armada;

/// <summary>How the ships of an armada go from fight to fight.</summary>
public static class ArmadaShips
{
    extension(ArmadaDataManager armada)
    {
        public void LoadData(Ship ship) { }
        public void SaveData(Ship ship, List<ShipDamageInfo> holes) { }
        public void ApplyShipDamageToLogic(Ship ship, SimpleBattleLogic rules) { }
    }
}
