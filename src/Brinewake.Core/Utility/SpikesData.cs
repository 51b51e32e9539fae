/*
 * Ties an item to its SpikesTemplate, with Spikes as both item type and slot type.
 */
namespace Brinewake.Core.Utility;

public sealed class SpikesData : UtilityData<SpikesTemplate>
{
    public SpikesData() { }
    public SpikesData(string templateId) => InitNew(templateId);

    public override ItemType Type => ItemType.Spikes;
    protected override EquipmentType SlotType => EquipmentType.Spikes;
}
