/*
 * Divides items more finely than EquipmentType: a rum barrel is separate from a barrel.
 */
namespace Brinewake.Core.Items;

public enum ItemType
{
    [Name("weapon")] Weapon,
    [Name("crew")] Crew,
    [Name("armor_direct")] ArmorDirect,
    [Name("armor_above")] ArmorAbove,
    [Name("barrel")] Barrel,
    [Name("rum_barrel")] RumBarrel,
    [Name("spikes")] Spikes,
}
