namespace Brinewake.Battle.Armada;

/// <summary>Carries ships from battle to battle in an armada.</summary>
public static class ArmadaShips
{
    extension(ArmadaDataManager armada)
    {
        /// <summary>A sailor can be resurrected in only one battle of an armada.</summary>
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
