namespace Brinewake.Battle.Armada;

/// <summary>How the ships of an armada go from fight to fight.</summary>
public static class ArmadaShips
{
    extension(ArmadaDataManager armada)
    {
        /// <summary>Nobody rises from the dead in two fights of one armada.</summary>
        public void LoadData(Ship ship) => armada.SavedStateOf(ship)?.Restore(ship, _ => true);

        public void SaveData(Ship ship, List<ShipDamageInfo> holes)
        {
            armada.savedShipData = new(ship.Data.id);
            armada.savedShipData.Store(ship, holes);
        }

        public void ApplyShipDamageToLogic(Ship ship, SimpleBattleLogic rules) => armada.SavedStateOf(ship)?.ReopenHoles(ship, rules);

        SavedShipData? SavedStateOf(Ship ship) => armada.savedShipData is { } saved && saved.id == ship.Data.id ? saved : null;
    }
}
