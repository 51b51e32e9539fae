/*
 * Shows the idle income passed in by AFKIncomeController and hands it to the player on closing.
 * Init fills in the time, the list of the maximum income and the reward cards, which stay hidden
 * until Activate reveals them one after another. The collect button only asks the dialog to close;
 * Deactivate does the granting. The settings field carries the reward from Init to Deactivate,
 * which also restores the top panel's state saved by ConfigureTopPanel.
 */
namespace Brinewake.Lobby.IdleIncome;

/// <summary>Shows the income earned while the player was away, and the maximum he could earn.</summary>
public sealed class AFKIncomeDialog : AbstractDialog
{
    public sealed record Settings(long afkTime, Reward? reward);

    const string Tag = "afk_reward";
    const float BetweenCards = 0.14f;

    QuickRewardHandler quickRewardHandler = null!;
    TopDataPanel.State topPanelState;
    Settings? settings;

    public required LocalizationKey timeInfo;
    public required SceneObject fullIncome, afkInfoContainer;
    public required Template<AFKResourceInfo> afkInfoPrefab;
    public required RewardLogicComponent rewardLogic;

    public override string OpenSound => "window_open";
    public override bool HidesTopPanel => true;

    void Construct(QuickRewardHandler quickRewardHandler) => this.quickRewardHandler = quickRewardHandler;

    public override void Init(object? obj, Action onInitComplete)
    {
        settings = (Settings)obj!;
        // No longer time is counted.
        var isLongest = settings.afkTime >= GameParameters.afkRewardTimeLimit;
        timeInfo.Localize(Utils.FormatTimeForLeague(settings.afkTime, true) + (isLongest ? "+" : ""));
        ShowFullIncome(isLongest);
        rewardLogic.Init(settings.reward, showAfterInstantiate: false);
        base.Init(obj, onInitComplete);
    }

    /// <param name="isReceived">Whether the player has just received the maximum.</param>
    void ShowFullIncome(bool isReceived)
    {
        fullIncome.Active = !isReceived;
        afkInfoContainer.DestroyChildren();
        var rows = RewardTemplateList.GetByTag(Tag) ?? [];
        // Rows of one type share an entry, and their sum is cut to a whole number only at the end:
        // 1.5 and 1.5 give 3, not 2.
        foreach (var kind in rows.Where(row => !row.IsAlternative && RewardSummary.IsOfUse(row.type)).GroupBy(row => row.type))
            afkInfoPrefab.Copy(afkInfoContainer).Init(kind.Key, (int)kind.Sum(AmountOf));
        // However many alternative rows there are, they make one random entry; with none, the
        // count of 0 hides it.
        afkInfoPrefab.Copy(afkInfoContainer).InitRandom(rows.Any(row => row.IsAlternative) ? 1 : 0);
    }

    static float AmountOf(RewardTemplate row)
    {
        var count = new DataParameter(row.count);
        // The bonus counts steps above level 1: with a step of 5, level 11 gives (11 - 1) / 5 = 2,
        // and level 1 gives 0.
        count.LevelUp(new DataParameter(row.levelBonus), (UserProfile.Instance.level - 1) / row.levelBonusStep);
        return count.Get();
    }

    public override void Activate()
    {
        base.Activate();
        Run(ShowCards());
    }

    IEnumerator<Wait> ShowCards()
    {
        foreach (var card in rewardLogic.RewardObjects)
        {
            yield return Wait.Seconds(BetweenCards);
            card.Object.Active = true;
            AudioPlayer?.Play("plate_appear");
        }
    }

    public override void ConfigureTopPanel()
    {
        topPanelState = TopDataPanel.SaveState();
        base.ConfigureTopPanel();
        TopDataPanel.DisableBackButton();
        TopDataPanel.ShowShopButton(false);
        TopDataPanel.SetAllButtonsInteractable(false);
    }

    public void OnCollectClick() => TryToDeactivate();

    /// <summary>The reward is granted however the dialog closes.</summary>
    public override void Deactivate()
    {
        var earned = settings?.reward;
        // Cleared before the handover, so that a repeated call passes null instead of the same
        // reward again.
        settings = null;
        TopDataPanel.RestoreState(topPanelState);
        TopDataPanel.SetAllButtonsInteractable(true);
        quickRewardHandler.HandleInstantWithPartsReward(earned);
        base.Deactivate();
    }
}
