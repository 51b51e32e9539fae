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
        string[] shown = isForSale ? [.. NewItems.Select(line => line.GetItemID)] : [];
        closeButtonText.SetTextId(isForSale ? "reward_button_for_sale"
            : rewardData.ViewType is AdditionalViewType.BattleLost or AdditionalViewType.SkirmishLost
                ? "reward_button_no_reward" : "reward_button_collect_reward");
        // A line ends between two things, not between a number and its coins.
        pricesText.Value = string.Join("   ", shown.Select(id => PriceOf(id, isAlone: shown.Length == 1).Replace(' ', '\u00A0')));
        if (!rewardData.IsLevelUp) return;
        headerPlate.Active = isForSale;
        Show(headerLabel, !isForSale ? "" : CurrentStep == StepType.Captain ? "reward_for_hire" : "reward_for_sale");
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
        return isAlone ? string.Format(Localization.Instance.Get(text + "_alone"), prices)
            : string.Format(Localization.Instance.Get(text),
                [Localization.Instance.Get(((IUIHelper)Utils.GetTemplateById(id)!).GetLocalizationNameKey()), .. prices]);
    }
}
