namespace Brinewake.Lobby.Raids;

/// <summary>Lets the player hire ships that fight for him until the raid ends.</summary>
public sealed class MercenariesShop : WindowDialog
{
    public required SceneObject cardsContainer, blocker;
    public required Template<MercenaryShopCard> cardTemplate;

    static RaidDataManager Raid => UserProfile.RaidManager!;

    public override void Init(object? obj, Action onInitComplete)
    {
        cardsContainer.DestroyChildren();
        foreach (var ship in Raid.GetMercenariesForHire())
        {
            var card = cardTemplate.Copy(cardsContainer);
            card.Init(ship, RaidSettings.Instance.GetMercenaryPrice(ship.uniqueId)!.Value);
            card.onBuy += BuyShip;
            card.onOpenEquipmentScreen += OnOpenEquipmentScreen;
        }
        blocker.Active = false;
        base.Init(obj, onInitComplete);
    }

    protected override void OnEnabled() => Run(CloseAtEnd());

    /// <summary>Nobody can be hired for a raid that is over.</summary>
    IEnumerator<Wait> CloseAtEnd()
    {
        yield return Wait.Until(() => Raid is { IsOver: true });
        End();
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.ShowSoft(false);
    }

    void BuyShip(MercenaryShopCard card)
    {
        // In these cases the service refuses without reporting an error, and the player would pay for nothing.
        if (blocker.Active || Raid.IsOver || Raid.IsRewardClaimed || !card.ChargePrice()) return;
        blocker.Active = true;
        ServerConnection.HireRaidMercenary(card.Ship, () =>
        {
            Raid.AddMercenary(card.Ship);
            if (!this.Exists()) return;
            blocker.Active = false;
            TryToDeactivate();
        });
    }

    /// <summary>Waits for the hired ship, since a battle that began without her would leave her out of the raid.</summary>
    public override bool RequestDeactivation() => !blocker.Active;

    void OnOpenEquipmentScreen(RaidShipData ship)
    {
        TryToDeactivate();
        RaidDialog.IsMercenariesShopOpened = true;
        LobbyUI.Instance.OpenUpgradeShipScreen(ship.ToShipData());
    }
}
