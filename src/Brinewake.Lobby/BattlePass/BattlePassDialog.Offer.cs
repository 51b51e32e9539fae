namespace Brinewake.Lobby.BattlePass;

/// <summary>The two tickets of a season.</summary>
public sealed partial class BattlePassDialog
{
    const string BP_PREMIUM_ID = "bp_premium", BP_PREMIUM_PLUS_ID = "bp_premium_plus";

    public required SceneObject bpOffer;
    public required LocalizationKey bpOfferTimer;
    /// <summary>Shown only without a ticket.</summary>
    public required SceneObject[] bpBuyOfferObjects;

    void UpdateOffer(BattlePassData pass)
    {
        foreach (var offered in bpBuyOfferObjects) offered.Active = !pass.purchased && HasStore;
    }

    static bool HasStore => ResourcesManager.DialogFactory.Has(Dialog.Shop);

    public void ShowBattlePassOffer()
    {
        if (Pass is null or { purchased: true } || !HasStore) return;
        bpOffer.Active = true;
        TopDataPanel.Enable(false);
    }

    public void HideBattlePassOffer()
    {
        if (!bpOffer.Active) return;
        bpOffer.Active = false;
        TopDataPanel.Enable(true);
    }

    void OnBattlePassPurchased()
    {
        if (!IsOpened) return;
        HideBattlePassOffer();
        needScrollingToLast = false;
        UpdateDynamicData();
    }
}
