namespace Brinewake.Core.Battles;

/// <summary>The state of a ship after a battle, carried into the next one of a raid or an armada.</summary>
public class CarriedShip
{
    public float healthRatio = 1;
    public List<RaidShipEquipmentData> equipment = [];
    /// <summary>Holes left unrepaired.</summary>
    public List<ShipDamageInfo> damage = [];

    public RaidShipEquipmentData? FindEquipmentData(string templateId, Vector2Int coords) =>
        equipment.Find(item => item.itemTemplateId == templateId && item.slotX == coords.x && item.slotY == coords.y);
}
