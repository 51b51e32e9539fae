/*
 * Turns each kind of message into text ids, a mode and callbacks for the shared window. Questions
 * go through Ask or check IsOpened themselves, while urgent notices call Tell directly and replace
 * what is open. Tell sets the texts and then runs Init, which resets the button, reward, discard
 * and input state, so extras for one message have to be set after Tell. A null callback becomes
 * Close, but a given one replaces it and must close the window itself unless it is wrapped in
 * CloseAnd.
 */
using System.Net.NetworkInformation;

namespace Brinewake.Lobby.Windows;

/// <summary>
/// The part with the messages that scenes can show. A question asked while another is open is dropped, and its callbacks are never called.
/// </summary>
public sealed partial class ModalWindow
{
    /// <summary>
    /// The check comes before any text is set, so a dropped question leaves the open one untouched.
    /// </summary>
    void Ask(Mode mode, string titleId, string textId, string buttonTextId, Action? buttonCallback, Action? closeCallback, params string[] parameters)
    {
        if (!IsOpened) Tell(mode, titleId, textId, buttonTextId, buttonCallback, closeCallback, parameters);
    }

    /// <summary>Replaces whatever is open.</summary>
    void Tell(Mode mode, string titleId, string textId, string buttonTextId, Action? buttonCallback, Action? closeCallback,
        params string[] parameters)
    {
        // SetText skips empty ids: an empty title or content is hidden, and parameters are used
        // when there is content to fill.
        SetText(textId, titleId, buttonTextId, parameters);
        Init(buttonCallback, closeCallback, mode);
    }

    public void ShowConfirm(string titleId, string textId, string buttonTextId, Action? buttonCallback = null, Action? closeCallback = null) =>
        Ask(Mode.Dialog, titleId, textId, buttonTextId, buttonCallback, closeCallback);

    public void ShowExit(Action? buttonCallback, Action? closeCallback = null) =>
        Ask(Mode.Dialog, "app_close_confirmation_title", "app_close_confirmation_text", "common_button_yes", buttonCallback, closeCallback);

    public void ShowSocialAuthorizationFail(Action? buttonCallback, Action? closeCallback = null) =>
        Ask(Mode.Dialog, "authorization_fail_confirmation_title", "authorization_fail_text", "common_button_yes", buttonCallback, closeCallback);

    public void ShowContractsDecline(Action? buttonCallback, Action? closeCallback = null) =>
        Ask(Mode.Dialog, "skirmish_decline_contracts_confirmation_header", "skirmish_decline_contracts_confirmation_body", "common_button_yes",
            buttonCallback, closeCallback);

    /// <summary>The button that discards changes is red and never the default one.</summary>
    public void ShowAskForSaveEquipment(Action save, Action discard)
    {
        // The check is repeated here because the lines after Tell would otherwise change the
        // discard button of a message that is already open.
        if (IsOpened) return;
        Tell(Mode.Dialog, "equipment_was_changed_title", "equipment_was_changed_content", "equipment_save", save, null);
        (discardCallback, discardButton.Active) = (discard, true);
    }

    public void ShowAskForGotoShipsDialog(Action? buttonCallback, Action? closeCallback = null) =>
        Ask(Mode.Dialog, "equipment_buy_ship_title", "equipment_goto_ships_dialog_content", "common_button_yes", buttonCallback, closeCallback);

    public void ShowPurchaseBattlePass(Action? buttonCallback, Action? closeCallback = null) =>
        Ask(Mode.Dialog, "battle_pass_buy_premium_title", "battle_pass_buy_premium_content", "common_button_yes", buttonCallback, closeCallback);

    public void ShowTapjoyError(string textId)
    {
        // Returning first also keeps the event from being sent for an error that the player is not
        // shown.
        if (IsOpened) return;
        AnalyticsUtils.SendEvent("tapjoy_error", new Dictionary<string, object> { ["error_message_key"] = textId });
        Tell(Mode.Modal, "", textId, "common_button_continue", null, null);
    }

    public void ShowRaidCancelRequest(Action? buttonCallback, Action? closeCallback = null)
    {
        if (IsOpened) return;
        // This mode hides the cross and shows a cancel button in its place, so that button needs
        // its own text.
        Tell(Mode.DialogTwoButtons, "battle_raid_lost", "battle_raid_question", "battle_raid_go_on", buttonCallback, closeCallback);
        SetCancelButtonText("common_button_no");
    }

    public void ShowLeaveOffer(string titleId, string textId, string buttonTextId, Action buttonCallback, Action closeCallback,
        params string[] parameters)
    {
        if (IsOpened) return;
        // Accepting closes the window before the callback runs. The close callback is not wrapped,
        // so it has to close the window itself.
        Tell(Mode.DialogTwoButtons, titleId, textId, buttonTextId, CloseAnd(buttonCallback), closeCallback, parameters);
        SetCancelButtonText("offer_leave");
    }

    /// <summary>Has no button; the caller must close it.</summary>
    public void ShowCheckInternetConnection(Action? buttonCallback = null, Action? closeCallback = null)
    {
        if (IsOpened) return;
        AnalyticsUtils.SendEvent("connection_problem",
            new Dictionary<string, object> { ["network_reachability"] = NetworkInterface.GetIsNetworkAvailable() });
        // Info mode hides the buttons and the cross, so the button text is not seen.
        Tell(Mode.Info, "internet_connection_title", "internet_connection_content", "common_button_yes", buttonCallback, closeCallback);
    }

    /// <summary>
    /// Uses Tell, so it also replaces an open question, whose callbacks are then lost. Button and
    /// cross share one callback, so the player's choice makes no difference to the caller.
    /// </summary>
    public void ShowOldVersionDialog(Action? closeCallback) =>
        Tell(Mode.Modal, "", "old_version_dialog_content", "common_go_to_store", closeCallback, closeCallback);
    public void ShowNewerProfileDialog(Action? closeCallback) =>
        Tell(Mode.Modal, "", "newer_profile_dialog_content", "common_button_ok", closeCallback, closeCallback);
    public void ShowMaintenanceDialog(Action? closeCallback) =>
        Tell(Mode.Modal, "", "server_maintenance_dialog_content", "common_reconnect", closeCallback, closeCallback);

    public void ShowNotEnoughCurrency(bool isSoft, Action? closeCallback = null) =>
        Tell(Mode.Modal, "", isSoft ? "common_not_enough_soft" : "common_not_enough_hard", "go_to_shop_button", closeCallback, closeCallback);

    public void ShowOfferToBuySoft(Action? buttonCallback, Action? closeCallback = null) => OfferToBuy(isSoft: true, buttonCallback, closeCallback);
    public void ShowOfferToBuyHard(Action? buttonCallback, Action? closeCallback = null) => OfferToBuy(isSoft: false, buttonCallback, closeCallback);

    /// <summary>
    /// Offers the way to the shop if the profile has that function. Otherwise it falls back to the
    /// plain notice, where the button also runs closeCallback and buttonCallback is never used.
    /// </summary>
    void OfferToBuy(bool isSoft, Action? buttonCallback, Action? closeCallback)
    {
        if (IsOpened) return;
        // The kind completes the text ids: soft gives common_not_enough_soft and
        // shop_tab_wtb_soft.
        var kind = isSoft ? "soft" : "hard";
        if (UserProfile.HasFunction(Functions.Shop))
            Tell(Mode.Dialog, "common_not_enough_" + kind, "shop_tab_wtb_" + kind, "go_to_shop_button", CloseAnd(buttonCallback), closeCallback);
        else ShowNotEnoughCurrency(isSoft, closeCallback);
    }

    public void ShowAdsInfo(Action? buttonCallback, Action? closeCallback = null) =>
        Ask(Mode.Dialog, "ads_info_title", "ads_info_content", "go_to_shop_button", CloseAnd(buttonCallback), closeCallback);

    /// <summary>
    /// The amount is formatted before it is put into the text, and both ways out report to the same
    /// callback.
    /// </summary>
    public void ShowCompensationDialog(int hardCount, Action? closeCallback) =>
        Ask(Mode.Modal, "", "hard_compensation_dialog_content", "common_button_continue", closeCallback, closeCallback,
            NumbersExtension.FormatNumber(hardCount));

    // ---- messages with a price on the button, which checks whether the player can pay

    void AskToPay(string titleId, string textId, string buttonTextId, RewardItemType currency, int price, Action? buttonCallback,
        Action? closeCallback, params string[] parameters)
    {
        if (IsOpened) return;
        Tell(Mode.Dialog, titleId, textId, buttonTextId, buttonCallback, closeCallback, parameters);
        // The price is added after Tell, because Init resets the button's data and would remove
        // it.
        contextButton.AddCurrency(currency, price);
    }

    /// <param name="contents">If this is a single entry of fragments, the text says so, to avoid confusion with the whole item.</param>
    public void ShowConfirmOffer(Action? buttonCallback, Action? closeCallback, string productNameId, List<RewardItemData> contents,
        RewardItemType rewardItemType, int price)
    {
        // AskToPay checks this too, but without the check here a dropped offer would still put its
        // reward into the open message.
        if (IsOpened) return;
        // Stays 0 unless the list has exactly one entry and that is a fragment. A single fragment
        // entry with a minimum of 20 selects the text about parts and passes 20 as second
        // parameter; two entries give the general text.
        var parts = contents is [{ IsFragment: true } only] ? only.GetMinItemsCount : 0;
        AskToPay("shop_confirm_dialog_title", parts > 0 ? "shop_confirm_dialog_parts" : "shop_confirm_dialog", "label_button_buy", rewardItemType,
            price, buttonCallback, closeCallback, Localization.Instance.Get(productNameId), $"{parts}");
        // Init has just hidden the reward, so it is filled last, and the result of
        // rewardLogic.Init decides whether it is shown.
        rewardObject.Active = rewardLogic.Init(contents, true);
    }

    /// <summary>
    /// A price of 0 changes the button's text to the free one, but the price is still added to the
    /// button.
    /// </summary>
    public void ShowAskForBuyNewProfileEquipment(int price, Action? buttonCallback, Action? closeCallback = null) =>
        AskToPay("equipment_buy_profile_title", "equipment_buy_profile_content", price == 0 ? "home_free" : "label_button_buy", RewardItemType.Hard,
            price, buttonCallback, closeCallback);

    /// <summary>
    /// The empty text id hides the content, leaving the title and the price on the button.
    /// </summary>
    public void ShowAskForUpgradeEquipmentGrid(int price, Action? buttonCallback, Action? closeCallback = null) =>
        AskToPay("equipment_buy_profile_title", "", "label_button_buy", RewardItemType.Hard, price, buttonCallback, closeCallback);

    public void ShowCofirmRaidShipRepair(Action? buttonCallback, Action? closeCallback, string shipTemplateId,
        RewardItemType rewardItemType, int price) =>
        AskToPay("raid_ship_repair_confirmation_title", "raid_ship_repair_confirmation_content", "raid_button_repair", rewardItemType, price,
            buttonCallback, closeCallback, Localization.Instance.Get(ShipTemplateList.Get(shipTemplateId).GetLocalizationNameKey()));

    /// <summary>
    /// Here the price is part of the text and not added to the button, so this goes through Ask
    /// instead of AskToPay.
    /// </summary>
    public void ShowAskForBuyNewShipEquipment(bool isHardPriceType, int price, Action? buttonCallback, Action? closeCallback = null) =>
        Ask(Mode.Dialog, "equipment_buy_ship_title", isHardPriceType ? "equipment_buy_ship_for_hard_content" : "equipment_buy_ship_for_soft_content",
            "", buttonCallback, closeCallback, $"{price}");

    public void ShowConfirmWithInput(string titleId, string textId, string inputPlaceholderId,
        string[] inputPlaceholderParameters, string buttonTextId, Action? buttonCallback, Action? closeCallback, Action<string> inputCallback)
    {
        if (IsOpened) return;
        Tell(Mode.Input, titleId, textId, buttonTextId, buttonCallback, closeCallback);
        // Cleared while inputCallback is still null from Init, so a change raised by the clearing
        // does not reach the new callback.
        input.Value = "";
        this.inputCallback = inputCallback;
        inputPlaceholderText.SetTextId(inputPlaceholderId);
        // Parameters are applied after the id has been set, and left out when there are none.
        if (inputPlaceholderParameters.Length > 0) inputPlaceholderText.Localize(inputPlaceholderParameters);
    }

    /// <summary>
    /// Closes first, so that the callback can ask a further question; while the window is open, Ask
    /// would drop it. A null callback just closes.
    /// </summary>
    Action CloseAnd(Action? then) => () =>
    {
        Close();
        then?.Invoke();
    };
}
