/*
 * Numbers kinds differently from EquipmentType, so convert by member, not by cast.
 */
namespace Brinewake.Core.Items;

public enum CreateItemType
{
    None = -1,
    [ServerId("weapon")] Weapon = 0,
    [ServerId("ship")] Ship = 1,
    [ServerId("shield")] Shield = 2,
    [ServerId("crew")] Crew = 3,
}
