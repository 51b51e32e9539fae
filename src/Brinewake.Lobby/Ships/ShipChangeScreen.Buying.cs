/*
 * Decides which panels and prices the selected ship gets, and carries out purchases and level
 * upgrades. UpdateBottomPanel fills both buttons with prices; the click handlers charge through
 * those buttons and then send a request, with the waiting screen enabled until the reply. A
 * purchase may first pass through the swap window, and its reply runs the celebration before the
 * screen is left. An upgrade stays on the screen and rebuilds the displayed ship.
 */
namespace Brinewake.Lobby.Ships;

/// <summary>The part for buying ships and upgrading them.</summary>
public sealed partial class ShipChangeScreen
{
    /// <summary>Some ships cost gems the first time and coins from then on.</summary>
    public static (RewardItemType Currency, int Amount) PriceOf(ShipTemplate template) =>
        template.costUnlockHard == 0 || UserProfile.IsShipUnlocked(template.id)
            ? (RewardItemType.Soft, template.costPurchaseSoft)
            : (RewardItemType.Hard, template.costUnlockHard);

    void UpdateBottomPanel()
    {
        // A ship that is already unlocked stays open even if the player's level is below its
        // requirement.
        var isOpen = Selected.IsAvailableForUser(Profile.level) || UserProfile.IsShipUnlocked(Selected.id);
        var isEquipped = shipCards[selectedCardIndex].IsEquipped;
        var level = Profile.GetShipUpgradeData(Selected.id).level;
        var isComplete = Selected.FullyUpgraded(level);
        (disableReasonKey.Object.Active, boughtPanel.Active, buyButton.Object.Active) = (!isOpen, isOpen && isEquipped, isOpen && !isEquipped);
        (maxUpgradePanel.Active, upgradeButton.Object.Active) = (isOpen && isComplete, isOpen && !isComplete);
        disableReasonKey.Localize($"{Selected.levelRequired}");
        var (currency, amount) = PriceOf(Selected);
        Offer(buyButton, (currency, amount, true));
        freeText.Active = amount == 0;
        upgradeButton.Init(OnUpgradeShipParametersClick, Selected.id, "Ship upgrade");
        // A complete ship has no next level to price. Otherwise the prices are those of the level
        // to be reached: at level 3 they are read for level 4.
        if (!isComplete)
            Offer(upgradeButton, (RewardItemType.Soft, Selected.UpgradeSoftPrice(level + 1), true),
                (RewardItemType.Fragment, Selected.UpgradeFragmentPrice(level + 1), false));
        ShowPayable();
    }

    void ShowPayable()
    {
        buyButton.LookPayable();
        // The sprite depends on whether the buy button is visible, so UpdateBottomPanel has to set
        // the Active flags before it calls this method.
        if (upgradeButton.IsEnoughCurrency()) upgradeButtonSpriteSwitcher.SetActive(!buyButton.Object.Active);
        else upgradeButton.Rect!.Paint = "button.off";
    }

    static void Offer(ButtonWithPrice button, params (RewardItemType Currency, int Amount, bool Shown)[] prices)
    {
        // The same two buttons serve each selected ship in turn, so the former prices are cleared
        // before new ones are added.
        button.ResetData();
        foreach (var (currency, amount, shown) in prices) button.AddCurrency(currency, amount, shown);
    }

    // ---- buying a ship

    void OnShipPurchaseClick()
    {
        // An additional ship needs an empty slot. Replacing a ship that has a price in either
        // currency asks for confirmation first; a former ship with both prices at 0 is replaced
        // without a question.
        if (selectedSlotIndex == SetShipInSlotRequest.EmptySlot && Profile.emptyShipyardSlots == 0) PopupFadeMessage.Show("shipyard_no_place");
        else if (Replaced is { template: { costPurchaseSoft: > 0 } or { costUnlockHard: > 0 } } former)
        {
            AnalyticsUtils.SendEvent("swap_ship_window_open", new Dictionary<string, object>());
            swapShipsWindow.Show(new Ship(former, false, Profile), ship, PriceOf(Selected));
        }
        else PurchaseShip();
    }

    public void OnAcceptShipPurchase() => PurchaseShip();
    public void OnCancelShipPurchase() => swapShipsWindow.Object.Active = false;

    void PurchaseShip()
    {
        // A refused charge ends the purchase here, before a window is closed or a request is sent.
        if (!buyButton.ChargePrice()) return;
        ModalWindow.Close();
        swapShipsWindow.Object.Active = false;
        waitingScreen.Enable();
        ServerConnection.BuyShip(Selected.id, selectedSlotIndex, HandleBuyShip);
    }

    void HandleBuyShip()
    {
        // The waiting screen is released even if this screen has gone meanwhile; only the
        // celebration needs the screen itself.
        waitingScreen.Disable();
        audioPlayer?.Play("ship_set");
        if (this.Exists()) Run(Welcome());
    }

    IEnumerator<Wait> Welcome()
    {
        yield return Run(Celebrate());
        // The equipment screen will show the new ship.
        EquipmentScreen.Settings = new() { shipId = Profile.activeShip };
        LobbyEventManager.SendEvent(LobbyEvents.NewShipEquipped);
        // Celebrate has hidden the other parts of the screen and does not bring them back, so this
        // has to end by leaving: either the offer screen closes this one, or, without a controller
        // or an offer, the previous screen opens.
        if (offersController?.TryToShowShipOfferScreen(OfferDialog.Source.Trigger, isCloseCurrentScreen: true) != true)
            LobbyUI.Instance.OpenPreviousScreen();
    }

    // ---- upgrading a ship

    void OnUpgradeShipParametersClick()
    {
        // The level is tested before the charge, so a complete ship costs nothing even if the
        // click arrives.
        if (Selected.FullyUpgraded(Profile.GetShipUpgradeData(Selected.id).level) || !upgradeButton.ChargePrice()) return;
        waitingScreen.EnableSneaky();
        ServerConnection.UpgradeShipParameters(Selected.id, () =>
        {
            waitingScreen.Disable();
            LobbyEventManager.SendEvent(LobbyEvents.ShipUpgraded);
            if (!this.Exists()) return;
            // Model and panels must both get the new Ship, which is built from the same data and
            // the profile as it is after the upgrade.
            ship = new Ship(ship.Data, false, Profile);
            currentShipObject!.Init(ship, false, new(showSails: true, showCaptain: true), null);
            numbers.Show(ShowInfo);
            upgradeUiAnimator.PlayAnimator();
            Leap();
        });
    }
}
