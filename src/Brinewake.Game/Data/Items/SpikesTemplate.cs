/*
 * Fixes the equipment type to Spikes in code for its templates.
 */
namespace Brinewake.Data.Items;

public sealed class SpikesTemplate : UtilityEquipmentTemplate
{
    public override UtilityEquipmentType Type => UtilityEquipmentType.Spikes;
}
