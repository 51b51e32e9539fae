/*
 * Runs the visible side of the reward. Show starts Presenting, which waits for loading and the
 * intro animations; RunNextStep then opens a chest or goes straight to the cards. ShowingCards
 * reveals the prepared cards and finally turns on the button for ClaimReward. That method moves to
 * the next step with content or, after the last, runs Claiming to grant the reward and close. The
 * steps share nextStepButtonContainer, whose Active state also decides whether a click counts.
 */
namespace Brinewake.Lobby.Rewards.Ceremony;

public sealed partial class RewardDialogObject
{
    const float ScrollSeconds = 0.1f;
    /// <summary>
    /// With up to 10 cards each one waits for its animation; from 11 on, only the last does.
    /// </summary>
    const int Many = 10;

    Routine? showing;
    bool isHurried;

    /// <summary>Covers the cards while they appear one after another. A click on it shows them all at once.</summary>
    public required SceneObject hurryButton;

    public float mostWidth = 1860;

    public override void Show()
    {
        base.Show();
        if (isShown) return;
        isShown = true;
        Run(Presenting());
    }

    IEnumerator<Wait> Presenting()
    {
        // Without this wait, a chest or level-up animation that is still loading would be null
        // below and would be skipped.
        yield return Wait.Until(() => IsAnimationsLoaded);
        if (activateAnimation != null)
        {
            activateAnimation.Play();
            yield return Wait.Until(() => activateAnimation.IsDone);
        }
        // The level-up path reaches RunNextStep through OnLevelupShown.
        if (levelupAnimation != null) levelupAnimation.Show();
        else RunNextStep();
    }

    void RunNextStep()
    {
        if (!needToShowLootboxAnimation || lootboxAnimation == null)
        {
            ShowCards();
            return;
        }
        // Clearing the flag lets the remaining steps of the same chest go straight to their cards.
        // Header and strip stay hidden until ShowingCards turns them on again.
        needToShowLootboxAnimation = headerObject.Active = itemsContainerSrollRect.Object.Active = false;
        ShowDecorations(false);
        var chest = CurrentLootbox;
        lootboxAnimation.OwnName = chest?.name ?? "";
        // Pass 0 gets here only for a campaign chest, which uses the Captain kind. Later passes
        // use Rare for a rare chest and Common for other rarities or an id missing from the list.
        lootboxAnimation.Init(Pass == 0 ? LootboxType.Captain : chest?.rarity == Rarity.Rare ? LootboxType.Rare : LootboxType.Common, parentDialog,
            null);
        lootboxAnimation.Show();
    }

    /// <summary>Null in the first pass, which shows the reward itself.</summary>
    LootBoxTemplate? CurrentLootbox =>
        Pass > 0 && LootBoxTemplateList.TryGetValue(rewardData.LootboxAdditionalData![Pass - 1].lootboxTemplateId, out var box) ? box : null;

    void ShowCards()
    {
        // An advertisement's reward can call this while the cards are still appearing. Two
        // routines would then reveal the same list.
        showing?.Stop();
        nextStepButtonContainer.Active = isHurried = false;
        showing = Run(ShowingCards());
    }

    public void Hurry() => isHurried = true;

    IEnumerator<Wait> ShowingCards()
    {
        ShowDecorations(rewardData.ViewType != AdditionalViewType.Lootbox);
        headerObject.Active = itemsContainerSrollRect.Object.Active = hurryButton.Active = true;
        foreach (var card in cards)
        {
            // Cards from an earlier run are already visible, so after an advertisement only the
            // new ones appear and animate.
            if (card.Object.Active) continue;
            card.Object.Active = true;
            yield return ScrollToEnd();
            if (!isHurried) AudioPlayer?.Play("plate_appear");
            // The player's parts already include these, so the bars begin below.
            if (rewardData.IsOwned) card.RecheckValue([]);
            card.PlayAnimation();
            // Long rewards, such as those of a whole season, do not wait for each card.
            if (cards.Count <= Many || card == cards[^1]) yield return Wait.Until(() => isHurried || !card.IsAnimationPlaying);
        }
        // The button comes after the cards, and its animation plays to the end even if the player
        // has hurried.
        if (additionalAdsRewardButton is { } adsButton)
        {
            adsButton.Object.Active = true;
            yield return ScrollToEnd();
            AudioPlayer?.Play("plate_appear");
            adsButton.PlayAnimation();
            yield return Wait.Until(() => !adsButton.IsAnimationPlaying);
        }
        hurryButton.Active = false;
        nextStepButtonContainer.Active = true;
        // Cards accept input only when the whole step is visible. For a reward not yet owned, they
        // also get the list of what has been shown so far.
        foreach (var card in cards)
        {
            card.Interactable = true;
            card.RecheckValue(rewardData.IsOwned ? [] : shownRewards);
        }
        onOpenedAction?.Invoke();
    }

    /// <summary>The strip grows with its cards, which keeps them centred, until it reaches its maximum width. Then it scrolls.</summary>
    Wait ScrollToEnd()
    {
        // If the second card is visible, a strip 1200 wide with content of 1500 widens to 1500.
        // With content of 2200 it stops at 1860, and a later call does the scrolling.
        var (strip, from) = (itemsContainerSrollRect, itemsContainerSrollRect.At.X);
        var (width, room) = (strip.Rect.Width, Math.Min(mostWidth, strip.Rect.ContentSize.X));
        // Cards that are already visible glide aside for the next one.
        if (room > width && cards is [_, { Object.Active: true }, ..]) return Tween(width, room, ScrollSeconds, value => strip.Rect.Width = value);
        strip.Rect.Width = room;
        // Content of 2200 in a strip of 1860 scrolls to 340. Content that fits gives 0, not a
        // negative position.
        var end = Math.Max(0, strip.Rect.ContentSize.X - strip.Rect.Size.X);
        if (end > from) return Tween(from, end, ScrollSeconds, at => strip.At = new(at, 0));
        // It may still be scrolled from a longer step.
        strip.At = new(end, 0);
        return Wait.Frame;
    }

    // ---- the header

    void SetupHeader()
    {
        // Must run before PrepareNextStep in Init. Level-ups get an empty title here, and
        // ShowPrices then sets their plate and label for each step.
        headerObject.Active = false;
        var (title, subtitle) = rewardData.IsLevelUp || rewardData.ViewType == AdditionalViewType.Lootbox ? ("", "") : HeaderKeys();
        headerPlate.Active = title.Length > 0;
        Show(headerLabel, title);
        Show(subheaderLabel, subtitle);
    }

    /// <summary>
    /// An empty key hides the label and leaves its old text.
    /// </summary>
    static void Show(LocalizationKey label, string key)
    {
        label.Object.Active = key.Length > 0;
        if (key.Length > 0) label.SetTextId(key);
    }

    (string Title, string Subtitle) HeaderKeys() => (rewardData.ViewType, rewardData.AllRewards.source) switch
    {
        (AdditionalViewType.PrevBattlePass, Reward.Source.Armada) => ("game_mode_armada", "prev_battle_pass_description"),
        (AdditionalViewType.PrevBattlePass, _) => ("prev_battle_pass_title", "prev_battle_pass_description"),
        (_, Reward.Source.Factions) =>
            ("factions_label_rewards_dialog_title", IsFactionWinner ? "faction_win_reward_description" : "faction_lose_reward_description"),
        (AdditionalViewType.Raid, Reward.Source.Raid) => ("raid_label_rewards_dialog_title", "raid_label_rewards_dialog_description"),
        (_, Reward.Source.Raid) => ("raid_label_rewards_dialog_title", ""),
        _ => ("label_rewards_dialog_title", ""),
    };

    /// <summary>
    /// Missing faction data counts as not having won.
    /// </summary>
    static bool IsFactionWinner => UserProfile.Instance.factionData is { isWinner: true };

    // ---- going on to the next step

    public void ClaimReward()
    {
        // The button is off while cards appear, so early clicks do nothing, and IsClaimed stops a
        // second claim during the frame that Claiming waits.
        if (IsClaimed || !nextStepButtonContainer.Active) return;
        // A copy, because Claiming reads it a frame later and must not depend on the list staying
        // unchanged.
        var last = cards.ToArray();
        // PrepareNextStep begins with the current step, so without advancing first it would
        // prepare the same cards again.
        Advance();
        PrepareNextStep();
        if (!SequenceFinished)
        {
            RunNextStep();
            return;
        }
        IsClaimed = true;
        Run(Claiming(last));
    }

    IEnumerator<Wait> Claiming(AbstractSimpleRewardCard[] last)
    {
        yield return Wait.Frame;
        foreach (var card in last) missionsNotifier?.TriggerDelayedNotifications(card.RewardType);
        // Granting comes before closing, so the Give in RewardDialog.Deactivate finds the work
        // done and does not grant it a second time.
        Give(later: rewardData.IsRewardDeferred);
        Deactivate();
    }

    /// <summary>Grants the reward. Further calls do nothing.</summary>
    /// <param name="later">Whether the amounts fly to their counters only at the next opportunity.</param>
    public void Give(bool later)
    {
        // A reward that the player already owns is only displayed. Once isGiven is set,
        // AddAdsReward puts a late advertisement reward straight into the profile.
        if (isGiven || rewardData.IsOwned) return;
        isGiven = true;
        if (later) quickRewardHandler?.HandleDeferredReward(rewardData.AllRewards);
        else quickRewardHandler?.HandleInstantWithPartsReward(rewardData.AllRewards);
        SingleShipReward.Equip(rewardData.AllRewards);
    }
}
