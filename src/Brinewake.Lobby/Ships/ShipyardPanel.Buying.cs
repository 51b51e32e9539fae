/*
 * Sells one more shipyard slot for hard currency. ShowModalWindowToBuySlot saves the state of the
 * top panel before changing it, then asks the player; both answers go through CloseModalWindow,
 * which restores that state. After a yes, BuyNewShipyardSlot charges the price, and the server's
 * answer ends the waiting screen and announces the slot.
 */
namespace Brinewake.Lobby.Ships;

/// <summary>One more place for a ship.</summary>
public sealed partial class ShipyardPanel
{
    TopDataPanel.State topPanelState;

    static int SlotPrice => Utils.GetShipyardSlotPrice(Profile.GetPurchasedSlotsCount());
    /// <summary>
    /// The price table has one entry for each slot on sale: with 3 prices and 3 purchased slots, 3
    /// &lt; 3 fails and nothing is left. A null table counts as empty.
    /// </summary>
    static bool IsSlotForSale => Profile.GetPurchasedSlotsCount() < (GameParameters.shipyardSlotPriceArray?.Length ?? 0);

    void ShowModalWindowToBuySlot()
    {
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
        // Checked again because the profile may have changed while the window was open.
        if (!IsSlotForSale || Profile.hardCash < SlotPrice) return;
        waitingScreen.Enable();
        UserProfile.ChargeHardCash(SlotPrice, "Ship slot purchase", $"{Profile.GetPurchasedSlotsCount()}");
        ServerConnection.BuyShipyardSlot(HandleShipSlotPurchase);
    }

    void HandleShipSlotPurchase()
    {
        waitingScreen.Disable();
        LobbyEventManager.SendEvent(LobbyEvents.NewShipSlotPurchased);
    }
}
