/*
 * Kinds of deck equipment; the numbers differ from CreateItemType, where Weapon is 0 and not 1.
 */
namespace Brinewake.Core.Items;

public enum EquipmentType
{
    [ServerId("ship")] Ship = 0,
    [ServerId("weapon")] Weapon = 1,
    [ServerId("crew")] Crew = 2,
    [ServerId("shield")] Shield = 3,
    [ServerId("shield_above")] ShieldAbove = 4,
    [ServerId("barrel")] Barrel = 5,
    [ServerId("spikes")] Spikes = 6,
}
