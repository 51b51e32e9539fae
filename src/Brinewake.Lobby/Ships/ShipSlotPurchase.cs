/*
 * Leads the purchase of a slot from the question to the reply. The top panel's state is saved
 * before the window opens, and both answers restore it through CloseModalWindow. After a
 * successful charge the request runs under the waiting screen, and the reply raises
 * NewShipSlotPurchased, on which the shipyard dialog rebuilds its grid.
 */
namespace Brinewake.Lobby.Ships;

/// <summary>Sells another ship slot: asks the player, charges the price and sends the request.</summary>
sealed class ShipSlotPurchase(ModalWindow modalWindow, WaitingScreen waitingScreen, TopDataPanel topDataPanel)
{
    TopDataPanel.State topPanelState;

    static ProfileData Profile => UserProfile.Instance;
    public static int SlotPrice => Utils.GetShipyardSlotPrice(Profile.GetPurchasedSlotsCount());
    /// <summary>
    /// The array has one price per purchasable slot: with 3 prices, a player who has bought 0 to 2
    /// slots can buy another. Without an array none is for sale.
    /// </summary>
    public static bool IsSlotForSale => Profile.GetPurchasedSlotsCount() < (GameParameters.shipyardSlotPriceArray?.Length ?? 0);

    public void ShowModalWindowToBuySlot()
    {
        // Must precede the changes below, or CloseModalWindow would restore the reduced panel.
        topPanelState = topDataPanel.SaveState();
        topDataPanel.ShowExperiencePanel(false);
        topDataPanel.ShowRightPanel(true);
        topDataPanel.ShowHard(true);
        topDataPanel.ShowSoft(false);
        topDataPanel.ShowShopButton(false);
        topDataPanel.ShowCaptainMedals(false);
        modalWindow.ShowAskForBuyNewProfileEquipment(SlotPrice, BuyNewShipyardSlot, CloseModalWindow);
    }

    void CloseModalWindow()
    {
        modalWindow.Close();
        topDataPanel.RestoreState(topPanelState);
    }

    void BuyNewShipyardSlot()
    {
        CloseModalWindow();
        // Tested again before the charge, as the number of slots may have changed while the window
        // was open.
        if (!IsSlotForSale
            || !UserProfile.TryCharge(RewardItemType.Hard, SlotPrice, "Ship slot purchase", $"{Profile.GetPurchasedSlotsCount()}"))
            return;
        waitingScreen.Enable();
        ServerConnection.BuyShipyardSlot(HandleShipSlotPurchase);
    }

    void HandleShipSlotPurchase()
    {
        waitingScreen.Disable();
        LobbyEventManager.SendEvent(LobbyEvents.NewShipSlotPurchased);
    }
}
