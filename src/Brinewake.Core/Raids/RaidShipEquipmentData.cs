/*
 * Places one item of a raid ship in a cell and tracks its health, from 1 when whole to 0 when
 * destroyed.
 */
namespace Brinewake.Core.Raids;

public sealed class RaidShipEquipmentData
{
    public string itemTemplateId = "";
    public float healthRatio = 1;
    public int slotX, slotY;

    /// <summary>
    /// Used by ServerRaidShipEquipmentData.ToClientData, which fills the fields itself.
    /// </summary>
    public RaidShipEquipmentData() { }
    public RaidShipEquipmentData(string itemTemplateId, Vector2Int coords) =>
        (this.itemTemplateId, slotX, slotY) = (itemTemplateId, coords.x, coords.y);

    public ServerRaidShipEquipmentData ToServerData() =>
        new() { itemTemplateId = itemTemplateId, healthRatio = healthRatio, slotX = slotX, slotY = slotY };
}
