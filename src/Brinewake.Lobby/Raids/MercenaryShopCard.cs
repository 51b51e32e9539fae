/*
 * Presents one ship for hire with its name, description and price in hard currency. The card takes
 * no decision itself: clicks are raised as onBuy and onOpenEquipmentScreen, and the shop that
 * handles onBuy calls ChargePrice back.
 */
namespace Brinewake.Lobby.Raids;

/// <summary>A ship that can be hired.</summary>
public sealed class MercenaryShopCard : Component
{
    public required RaidShipCard shipCard;
    public required LocalizationKey shipName;
    public required Text shipDescription;
    public required ButtonWithPrice buyButton;

    public event Action<MercenaryShopCard>? onBuy;
    public event Action<RaidShipData>? onOpenEquipmentScreen;

    public RaidShipData Ship { get; private set; } = null!;

    public void Init(RaidShipData ship, int price)
    {
        Ship = ship;
        shipCard.Init(ship);
        shipName.SetTextId(ShipTemplateList.Get(ship.shipTemplateId).GetLocalizationNameKey());
        // The text key is built from the ship's uniqueId, so a ship needs a text under that key.
        shipDescription.Key = "raid_mercenary_" + ship.uniqueId;
        buyButton.Init(() => onBuy?.Invoke(this), "", "");
        buyButton.AddCurrency(RewardItemType.Hard, price);
    }

    public void OnCardClick() => onOpenEquipmentScreen?.Invoke(Ship);
    /// <summary>
    /// The shop calls this after its own checks and hires the ship only if it returns true.
    /// </summary>
    public bool ChargePrice() => buyButton.ChargePrice();
}
