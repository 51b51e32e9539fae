/*
 * Binds ShieldTemplate to the item type ArmorDirect and the slot type Shield, with a node radius
 * of 0.6.
 */
namespace Brinewake.Core.Shields;

public sealed class ShieldData : UtilityData<ShieldTemplate>
{
    public ShieldData() { }
    public ShieldData(string templateId) => InitNew(templateId);

    public override ItemType Type => ItemType.ArmorDirect;
    public override float NodeRadius => 0.6f;
    protected override EquipmentType SlotType => EquipmentType.Shield;
}
