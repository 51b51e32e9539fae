/*
 * Fills a reward's cards from a reward tag and then redraws its state from the pass data. Init
 * stores the level, hooks up the click and copies the cards; UpdateStatus relies on that level to
 * tell whether the reward is locked, ready or used up. Claiming itself is left to the action given
 * to Init.
 */
namespace Brinewake.Lobby.BattlePass;

/// <summary>A milestone's reward on one of the two tracks.</summary>
public sealed class BattlePassReward : Component
{
    public enum BPRewardType { Free, Premium }

    int level;

    public BPRewardType type;
    public required SceneObject smallContainer, bigContainer, glow, claimedMarker, lockMarker, collectButton, countLabel;
    public required Group cards;
    public required Button button;
    public required Template<RewardCard> rewardCardTemplate;
    public PaintKey activeBack = "row.ready", disabledBack = "row", collectedBack = "row.done";
    public int countMaxValue = 99;

    bool IsPremium => type == BPRewardType.Premium;

    public void Init(Action onClick, string rewardTag, int level)
    {
        this.level = level;
        // Each call adds a handler and further cards, so Init is meant for one call per instance.
        button.Clicked += onClick;
        Object.Active = RewardTemplateList.HasRewardsWithTag(rewardTag);
        if (!Object.Active) return;
        foreach (var line in new RewardSummary(rewardTag).items)
        {
            // Soft and Hard items stay small on either track; other items get a big card on the
            // premium track only.
            var isBig = IsPremium && line.GetItemType is not (RewardItemType.Soft or RewardItemType.Hard);
            rewardCardTemplate.Copy(isBig ? bigContainer : smallContainer).Setup(line, true);
        }
        bigContainer.Active = bigContainer.Children.Length > 0;
    }

    public void UpdateStatus(BattlePassData pass)
    {
        var (available, record) = (pass.CalculateRewardCount(level, IsPremium), pass.GetRewardData(level, IsPremium));
        // A maxCount of 0 or less sets no limit, so such a reward is never used up.
        var (isLocked, isUsedUp) = (IsPremium && !pass.purchased, record.maxCount > 0 && record.count >= record.maxCount);
        var isReady = available > 0 && !isLocked;
        Rect.Paint = isReady ? activeBack : isUsedUp ? collectedBack : disabledBack;
        // A reward that can be collected takes clicks everywhere; before that, its cards show descriptions.
        (cards.Alpha, cards.Blocks) = (isUsedUp ? 0.5f : 1, !isReady);
        glow.Active = collectButton.Active = isReady;
        (lockMarker.Active, claimedMarker.Active) = (isLocked, isUsedUp);
        countLabel.Active = isReady && record.maxCount != 1;
        countLabel.Find<Text>()!.Value = available > countMaxValue ? $"{countMaxValue}+" : $"{available}";
        // A locked premium reward still takes clicks, which reach the action from Init.
        button.Interactable = isReady || isLocked;
        // Often several are ready. Enter then collects them one after the other, from the first step on.
        button.Main = isReady ? int.MaxValue - 2 * level - (IsPremium ? 1 : 0) : 0;
    }
}
