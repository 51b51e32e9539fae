/*
 * Numbers the purposes in the order of AbstractEquipmentTemplate.battleRating.
 */
namespace Brinewake.Core.Items;

public enum ItemPurpose
{
    Cannon = 0,
    Shooting = 1,
    Boarding = 2,
    Defense = 3,
}
