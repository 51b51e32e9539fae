/*
 * Ties an item to its RumBarrelTemplate; the item type is its own, but the slot type is Barrel.
 */
namespace Brinewake.Core.Utility;

public sealed class RumBarrelData : UtilityData<RumBarrelTemplate>
{
    public RumBarrelData() { }
    public RumBarrelData(string templateId) => InitNew(templateId);

    public override ItemType Type => ItemType.RumBarrel;
    protected override EquipmentType SlotType => EquipmentType.Barrel;
}
