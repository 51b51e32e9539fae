namespace Brinewake.Lobby.Rewards.Ceremony;

/// <summary>
/// The part for new levels, which also unlock things that the player has to buy. These are shown with their price, and the button does not say
/// "collect".
/// </summary>
public sealed partial class RewardDialogObject
{
    public required Text pricesText;

    void ShowPrices()
    {
        string[] shown = rewardData.IsLevelUp && Pass == 0 && CurrentStep is StepType.Ship or StepType.Captain or StepType.Equipment
            ? [.. rewardData.NewItemsRewardSummary.items.Where(line => StepOf(line) == CurrentStep).Select(line => line.GetItemID)]
            : [];
        string[] prices = Array.TrueForAll(shown, rewardData.IsGiven) ? []
            : [.. shown.Select(id => rewardData.IsGiven(id) ? Written("reward_for_sale_gift", id) : PriceOf(id, isAlone: shown.Length == 1))];
        closeButtonText.SetTextId(prices.Length > 0 ? "reward_button_for_sale"
            : rewardData.ViewType is AdditionalViewType.BattleLost or AdditionalViewType.SkirmishLost
                ? "reward_button_no_reward" : "reward_button_collect_reward");
        pricesText.Value = string.Join("   ", prices);
        if (!rewardData.IsLevelUp) return;
        headerPlate.Active = prices.Length > 0;
        Show(headerLabel, prices.Length == 0 ? "" : CurrentStep == StepType.Captain ? "reward_for_hire" : "reward_for_sale");
    }

    /// <param name="isAlone">Whether it is the only card of the step. The text then omits its name, which the card shows.</param>
    static string PriceOf(string id, bool isAlone)
    {
        var (text, amounts) = Utils.GetTemplateById(id) switch
        {
            CaptainTemplate captain => ("reward_for_hire_price", (int[])[captain.UnlockSoftPrice(), captain.UnlockMedalPrice()]),
            ShipTemplate ship => ("reward_for_sale_price", [ship.costPurchaseSoft]),
            _ => ("reward_for_sale_price", [ProfileData.GetEquipment(id).costSoft]),
        };
        string[] prices = [.. amounts.Select(amount => Numerals.Set(amount.FormatNumber()))];
        return isAlone ? string.Format(Localization.Instance.Get(text + "_alone"), prices) : Written(text, id, prices);
    }

    static string Written(string text, string id, params string[] prices) =>
        string.Format(Localization.Instance.Get(text),
            [Localization.Instance.Get(((IUIHelper)Utils.GetTemplateById(id)!).GetLocalizationNameKey()), .. prices]);
}
