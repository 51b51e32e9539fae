/*
 * Presents a reward card by card and hands it over exactly once on closing. Init saves the state
 * of the top panel and creates the cards hidden; the first Activate then starts Presenting, which
 * opens the chest if there is one, reveals the cards and finally shows the exit button. A reward
 * from an advertisement can join while the dialog is open. OnExitClick and Deactivate can both
 * hand over the reward, and isGiven keeps the second from repeating it. Deactivate also restores
 * the top panel.
 */
namespace Brinewake.Lobby.Rewards;

/// <summary>
/// Shows a whole reward in one row, after a chest if there is one, and grants it when the player leaves. Most rewards use RewardDialog instead.
/// </summary>
public sealed class RewardsWindowDialog : AbstractDialog
{
    const string TITLE_LABEL_DEFAULT_KEY = "label_rewards_dialog_title", TITLE_LABEL_RAID_KEY = "raid_label_rewards_dialog_title",
        DESCRIPTION_LABEL_RAID_KEY = "raid_label_rewards_dialog_description";

    MissionsNotifier? missionsNotifier;
    QuickRewardHandler? quickRewardHandler;
    AdsService? adsService;
    RewardsWindow.RewardData data = null!;
    /// <summary>
    /// Null while there is nothing to present: the waiting animation is shown instead. An
    /// advertisement's reward is added to it.
    /// </summary>
    Reward? currentReward;
    /// <summary>
    /// The state of the top panel before the dialog changed it, for Deactivate to restore.
    /// </summary>
    TopDataPanel.State topPanelStatus;
    bool namePanelStatus, isInteractable, isRewardShown, isGiven;

    public required FadeAnimation fadeAnimation;
    public required SceneObject rewardsView, victoryExitButton, bigCardsContainer, waitingAnimation, lootboxContainer;
    public required Scroll bigCardsScrollRect;
    public required LocalizationKey closeButtonText, headerTitleText, headerDescriptionText;
    public required Template<RewardCard> smallRewardCardTemplate;
    public required Template<BattlePassPremiumSimpleRewardCard> battlePassCardTemplate;
    public required Template<AdsButton> additionalAdsRewardButtonTemplate;
    public float animationTime = 0.3f, initialScale = 0.5f;
    public float mostWidth = 1860;

    bool IsLost => data.view is RewardsWindow.AdditionalViewType.BattleLost or RewardsWindow.AdditionalViewType.SkirmishLost;
    bool IsBox => data.view is RewardsWindow.AdditionalViewType.CommonBox or RewardsWindow.AdditionalViewType.RareBox;
    /// <summary>
    /// Hidden cards count too, so this is valid as soon as Init has created them and until
    /// Deactivate destroys them.
    /// </summary>
    bool IsGain => bigCardsContainer.Children.Length > 0 && !IsLost;

    void Construct(MissionsNotifier? missionsNotifier, QuickRewardHandler? quickRewardHandler, AdsService? adsService) =>
        (this.missionsNotifier, this.quickRewardHandler, this.adsService) = (missionsNotifier, quickRewardHandler, adsService);

    public override void Init(object? obj, Action onInitComplete)
    {
        // The argument must be a RewardData; another type fails at the cast, and null at the first
        // read of data.
        data = (RewardsWindow.RewardData)obj!;
        (currentReward, isRewardShown, isGiven) = (data.reward, false, false);
        (topPanelStatus, namePanelStatus, isInteractable) =
            (TopDataPanel.SaveState(), TopDataPanel.IsNamePanelActive, TopDataPanel.IsPanelInteractable);
        DisableBackButton(true);
        bigCardsContainer.DestroyChildren();
        victoryExitButton.Active = false;
        (rewardsView.Active, waitingAnimation.Active) = (currentReward != null, currentReward == null);
        if (currentReward != null) AddCards(new RewardSummary(currentReward));
        foreach (var box in data.aditionalLootboxRewards ?? []) NewCard().SetupFromLootboxTemplate(LootBoxTemplateList.Get(box.lootboxTemplateId));
        // Must come after the cards are created, because IsGain counts them.
        closeButtonText.SetTextId(IsGain ? "reward_button_collect_reward" : "reward_button_no_reward");
        var isRaid = currentReward?.source == Reward.Source.Raid;
        headerTitleText.SetTextId(isRaid ? TITLE_LABEL_RAID_KEY : TITLE_LABEL_DEFAULT_KEY);
        headerDescriptionText.SetTextId(isRaid ? DESCRIPTION_LABEL_RAID_KEY : "");
        fadeAnimation.FadeIn();
        base.Init(obj, onInitComplete);
    }

    void AddCards(RewardSummary summary)
    {
        foreach (var line in summary.items)
            if (line.GetItemType == RewardItemType.BattlePassPremium) battlePassCardTemplate.Copy(bigCardsContainer).Object.Active = false;
            else NewCard().Setup(line, true);
    }

    /// <summary>
    /// The card starts inactive, which is how ShowingCards recognizes the ones still to be
    /// revealed.
    /// </summary>
    RewardCard NewCard()
    {
        var card = smallRewardCardTemplate.Copy(bigCardsContainer);
        card.Object.Active = false;
        return card;
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.SetAllButtonsInteractable(false);
        TopDataPanel.DisableBackButton();
        TopDataPanel.HideNamePanel();
        TopDataPanel.ShowExperiencePanel(true);
        // Without a reward the comparison with null is false, so the medals stay hidden.
        TopDataPanel.ShowCaptainMedals(currentReward?.captainMedals > 0);
    }

    public override void Activate()
    {
        base.Activate();
        // A further Activate after the same Init must not present the cards a second time.
        if (isRewardShown || currentReward == null) return;
        isRewardShown = true;
        Run(Presenting());
    }

    // ---- showing the reward

    IEnumerator<Wait> Presenting()
    {
        if (IsBox)
        {
            // Sets the flag and hides the cards in one step. The callback below sets the flag when
            // the chest is open, and the coroutine waits for that.
            var isOpen = rewardsView.Active = false;
            LoadAdditionalDialogObject(new(AdditionalDialogObjectType.LootboxDecor, lootboxContainer,
                data.view == RewardsWindow.AdditionalViewType.RareBox ? LootboxType.Rare : LootboxType.Common, chest => chest.Show(), null,
                () => isOpen = true));
            yield return Wait.Until(() => isOpen);
            rewardsView.Active = true;
            // AddAdsButton reads the first extra chest, so the list must not be empty here.
            if (data.aditionalLootboxRewards is { Count: > 0 } && UserProfile.IsPredefinedEnemiesCompleted()
                && adsService is { RewardedVideoReady: true })
                AddAdsButton();
        }
        yield return Wait.Frame;
        if (OpeningSound is { Length: > 0 } sound) AudioPlayer?.Play(sound);
        yield return Run(ShowingCards());
        // The player can leave by the button only after the last card has appeared.
        victoryExitButton.Active = true;
    }

    string OpeningSound => data.view switch
    {
        RewardsWindow.AdditionalViewType.BattleWin or RewardsWindow.AdditionalViewType.SkirmishWin => "get_trophy_win",
        RewardsWindow.AdditionalViewType.BattleLost or RewardsWindow.AdditionalViewType.SkirmishLost => "get_trophy_lose",
        RewardsWindow.AdditionalViewType.Mission or RewardsWindow.AdditionalViewType.Achievement or RewardsWindow.AdditionalViewType.DailyTask =>
            "get_trophy_common",
        _ => "",
    };

    IEnumerator<Wait> ShowingCards()
    {
        // The copy is needed because HandleAdsReward may add cards while this loop waits.
        foreach (var card in bigCardsContainer.Children.ToArray())
        {
            // Skips what is already visible. As a card is activated before the first wait, two
            // runs at the same time don't reveal it twice.
            if (card.Active) continue;
            card.Active = true;
            // The row grows with its cards up to mostWidth: content of 1200 gives 1200, and 2400
            // gives 1860, from where it scrolls.
            bigCardsScrollRect.Rect.Width = Math.Min(mostWidth, bigCardsScrollRect.Rect.ContentSize.X);
            // Moves to the far end, so that the newest card is in view.
            bigCardsScrollRect.At = new(float.MaxValue, 0);
            AudioPlayer?.Play("plate_appear");
            // OutBack runs past 1 before it settles. At 1.1 the scale is 0.5 + 0.5 * 1.1 = 1.05,
            // which makes the card bounce, while the alpha has to be clamped.
            yield return Tween(0, 1, animationTime, way =>
            {
                var scale = float.Lerp(initialScale, 1, way);
                card.Scale = new(scale, scale, 1);
                card.Get<Group>()?.Alpha = Math.Clamp(way, 0, 1);
            }).Ease(Ease.OutBack).Sparing();
        }
    }

    // ---- an extra reward for watching an advertisement

    void AddAdsButton()
    {
        // Placed among the cards and hidden like them, so ShowingCards reveals it in its turn.
        var adsButton = additionalAdsRewardButtonTemplate.Copy(bigCardsContainer);
        adsButton.Object.Active = false;
        adsButton.Init(() => ServerConnection.GetAdsReward("additional_ad_reward_" + data.aditionalLootboxRewards![0].lootboxTemplateId,
            RewardsWindow.TagCategory.RewardTag, HandleAdsReward));
    }

    void HandleAdsReward(Reward reward)
    {
        // The answer may arrive after the dialog's reward was handed over. Adding to currentReward
        // would then come too late, so it goes straight to the profile.
        if (isGiven)
        {
            UserProfile.AddReward(reward, true);
            return;
        }
        currentReward += reward;
        AddCards(new RewardSummary(reward));
        // Reveals only the new cards, since the earlier ones are active.
        Run(ShowingCards());
    }

    // ---- closing

    public void OnExitClick()
    {
        // Ignores further clicks during the fade.
        if (isGiven) return;
        // Must run before Deactivate destroys the cards, whose kinds are read here.
        foreach (var card in bigCardsContainer.FindAll<RewardCard>()) missionsNotifier?.TriggerDelayedNotifications(card.rewardType);
        AudioPlayer?.Play(IsGain ? "item_get" : "button_common");
        // Set before the fade, so that a Deactivate in the meantime doesn't hand over the reward
        // as well.
        isGiven = true;
        fadeAnimation.FadeOut(() =>
        {
            TryToDeactivate();
            quickRewardHandler?.HandleInstantWithPartsReward(currentReward);
            GlobalEventManager.SendEvent(GlobalEvents.RewardClosed);
        });
    }

    /// <summary>Grants the reward even if something else closes the dialog.</summary>
    public override void Deactivate()
    {
        // Reached without a click on the exit button, so the reward is handed over as deferred
        // instead of with flying parts.
        if (!isGiven) quickRewardHandler?.HandleDeferredReward(currentReward);
        isGiven = true;
        TopDataPanel.RestoreState(topPanelStatus);
        TopDataPanel.SetAllButtonsInteractable(isInteractable);
        // The panel was hidden by ConfigureTopPanel and returns only if it was visible before.
        if (namePanelStatus) TopDataPanel.EnableNamePanel();
        bigCardsContainer.DestroyChildren();
        base.Deactivate();
        onCloseAction?.Invoke();
    }
}
