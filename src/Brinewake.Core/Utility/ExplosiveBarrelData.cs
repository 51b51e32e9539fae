/*
 * Ties an item to its ExplosiveBarrelTemplate and gives it the Barrel slot type, which
 * RumBarrelData uses as well.
 */
namespace Brinewake.Core.Utility;

public sealed class ExplosiveBarrelData : UtilityData<ExplosiveBarrelTemplate>
{
    public ExplosiveBarrelData() { }
    public ExplosiveBarrelData(string templateId) => InitNew(templateId);

    public override ItemType Type => ItemType.Barrel;
    protected override EquipmentType SlotType => EquipmentType.Barrel;
}
