/*
 * Binds ShieldAboveTemplate to its item type and slot type, which differ in name: ArmorAbove for
 * the item, ShieldAbove for the slot.
 */
namespace Brinewake.Core.Shields;

public sealed class ShieldAboveData : UtilityData<ShieldAboveTemplate>
{
    public ShieldAboveData() { }
    public ShieldAboveData(string templateId) => InitNew(templateId);

    public override ItemType Type => ItemType.ArmorAbove;
    public override bool IgnoreDamageMods => true;
    protected override EquipmentType SlotType => EquipmentType.ShieldAbove;
}
