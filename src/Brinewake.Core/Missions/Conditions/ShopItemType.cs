/*
 * Extends the ownership check of ItemType to currency events.
 */
namespace Brinewake.Core.Missions.Conditions;

public sealed class ShopItemType : ItemType
{
    public override bool IsMet(CurrencyEvent happened) => IsWanted(happened.ship, happened.item);
}
