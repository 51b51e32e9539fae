/*
 * Lists the kinds of utility item that UtilityEquipmentTemplateList can turn into template
 * classes.
 */
namespace Brinewake.Core.Utility;

public enum UtilityEquipmentType
{
    [Name("shield")] Shield,
    [Name("shield_above")] ShieldAbove,
    [Name("barrel")] Barrel,
    [Name("rum_barrel")] RumBarrel,
    [Name("spikes")] Spikes,
}
