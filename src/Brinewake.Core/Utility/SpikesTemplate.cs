/*
 * Adds no columns to those of utility items and fixes the type to Spikes.
 */
namespace Brinewake.Core.Utility;

public sealed class SpikesTemplate : UtilityEquipmentTemplate
{
    public override UtilityEquipmentType Type => UtilityEquipmentType.Spikes;
}
