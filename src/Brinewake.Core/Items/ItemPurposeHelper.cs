/*
 * Compares an initialised item's four ratings. MaxBy keeps the first of equal values, so the order
 * below settles ties: four zeros give Cannon.
 */
namespace Brinewake.Core.Items;

public static class ItemPurposeHelper
{
    /// <summary>The purpose with the item's highest rating.</summary>
    public static ItemPurpose GetItemPurpose(AbstractEquipmentData data) => new[]
    {
        (Purpose: ItemPurpose.Cannon, Rating: data.CannonRating),
        (Purpose: ItemPurpose.Shooting, Rating: data.ShootingRating),
        (Purpose: ItemPurpose.Boarding, Rating: data.BoardingRating),
        (Purpose: ItemPurpose.Defense, Rating: data.DefenseRating),
    }.MaxBy(purpose => purpose.Rating).Purpose;
}
