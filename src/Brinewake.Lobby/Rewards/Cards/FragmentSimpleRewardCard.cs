/*
 * Adds a progress bar to a reward card. Setup hands it the player's count and the price, and it
 * appears when the entry animation ends.
 */
namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>Fragments of something, with the progress towards its next level.</summary>
public sealed class FragmentSimpleRewardCard : RegularSimpleRewardCard
{
    int additionalAmount;

    public FragmentsCardSlider? fragmentsCardSlider;

    public override void Setup(RewardItemData data, bool showDepositCount)
    {
        base.Setup(data, showDepositCount);
        additionalAmount = 0;
        TrySetDepositCount(RewardAmount);
    }

    void TrySetDepositCount(int rewardAmount)
    {
        // Without a next level there is no goal, and the slider is not initialized.
        if (FragmentGoal.Of(data!.GetItemID) is { } goal) fragmentsCardSlider?.Init(rewardAmount, goal.Current + additionalAmount, goal.Maximum);
    }

    public void ActivateFragments(bool enable)
    {
        if (enable) fragmentsCardSlider?.ActivatePanel();
        else fragmentsCardSlider?.Hide();
    }

    protected override void OnAnimationEnd() => ActivateFragments(true);

    public override void RecheckValue(IReadOnlyCollection<RewardItemData>? shownRewards)
    {
        var (before, own) = (additionalAmount, RewardAmount);
        // Example: cards of 5 and 3 for one item give a sum of 8. On the card of 5,
        // additionalAmount becomes 3, so its bar runs from the player's count plus 3 to that plus
        // 8.
        var sum = shownRewards?.Where(line => line.GetItemID == data!.GetItemID).Sum(line => line.GetMinItemsCount) ?? own;
        if (additionalAmount < sum && sum - additionalAmount < own) own = sum - additionalAmount;
        additionalAmount = sum - own;
        if (additionalAmount == before) return;
        TrySetDepositCount(own);
        ActivateFragments(true);
    }
}
