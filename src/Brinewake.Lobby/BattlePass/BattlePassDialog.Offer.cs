/*
 * Covers the road with the ticket offer and sells from it. A ticket calls PerformBPPurchase, and
 * BuyTicket adds the bought reward to the profile. The offer is not closed there but in
 * OnBattlePassPurchased, once the unlocking event arrives.
 */
namespace Brinewake.Lobby.BattlePass;

/// <summary>The two season tickets on offer.</summary>
public sealed partial class BattlePassDialog
{
    public required SceneObject bpOffer;
    public required Button ticketHead;
    public required LocalizationKey bpOfferTimer;
    public required BattlePassTicket[] tickets;
    /// <summary>Only shown if the player has no ticket.</summary>
    public required SceneObject[] bpBuyOfferObjects;

    void UpdateOffer(BattlePassData pass)
    {
        ticketHead.Interactable = !pass.purchased;
        foreach (var offered in bpBuyOfferObjects) offered.Active = !pass.purchased;
        foreach (var ticket in tickets) ticket.Init(template, PerformBPPurchase);
    }

    public void ShowBattlePassOffer()
    {
        if (Pass is null or { purchased: true }) return;
        bpOffer.Active = true;
        TopDataPanel.Enable(false);
    }

    public void HideBattlePassOffer()
    {
        // CloseInner also calls this when only the info window is open; the top panel is then left
        // alone.
        if (!bpOffer.Active) return;
        bpOffer.Active = false;
        TopDataPanel.Enable(true);
    }

    void PerformBPPurchase(ShopProduct product, StorePrice price) => BuyTicket(DialogController, product, price);

    /// <summary>Adding the reward raises the event that unlocks the premium track.</summary>
    public static void BuyTicket(DialogController dialogs, ShopProduct product, StorePrice price, Action? onBought = null) =>
        dialogs.BuyInStore(product, price, (reward, additionalRewards) =>
        {
            // Folds the additional rewards into the first, so they are added in one step; a
            // missing list counts as empty.
            UserProfile.AddReward((additionalRewards ?? []).Aggregate(reward, (sum, more) => (sum + more.reward)!), false);
            onBought?.Invoke();
        });

    void OnBattlePassPurchased()
    {
        // BuyTicket is static and can be called from elsewhere, so the event may arrive while this
        // dialog is closed.
        if (!IsOpened) return;
        HideBattlePassOffer();
        UpdateDynamicData();
    }
}
