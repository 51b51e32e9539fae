namespace Brinewake.Lobby.Ships;

/// <summary>A ship that was paid for leaves the fleet: the player sees both before he decides.</summary>
public sealed class SwapShipsWindow : Component
{
    public required ShipCardWithGrid fromShip, toShip;
    public required Image currencyIcon;
    public required Text priceText;

    public void Show(Ship former, Ship next, (RewardItemType Currency, int Amount) price)
    {
        Object.Active = true;
        fromShip.Setup(former);
        toShip.Setup(next);
        currencyIcon.Sprite = RewardItemSpritesData.GetItemSprite(price.Currency);
        priceText.Value = $"{price.Amount}";
    }
}
