namespace Brinewake.Lobby.Ships;

/// <summary>Compares both ships before a purchase replaces one that the player has paid for.</summary>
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
