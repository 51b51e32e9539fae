/*
 * Splits the raid's rewards at the number of defeated enemies into won and outstanding ones, and
 * lets the player claim them. Init fills the panel from the raid; ClaimReward passes the claim to
 * the profile's raid data, hides the panel and reports the reward through onRewardClaimed.
 */
namespace Brinewake.Lobby.Raids;

/// <summary>The rewards won in the raid so far, and those that are still ahead.</summary>
public sealed class RaidClaimRewardPanel : Component
{
    public required Bar rewardFillBar;
    public required Text rewardProgressText;
    public required Template<RewardCard> rewardCardTemplate;
    public required SceneObject wonPart, aheadPart, availableRewardContainer, notAvailableRewardContainer;
    public required Button rewardClaimButton;

    public event Action<Reward>? onRewardClaimed;

    public void Init(RaidDataManager raid)
    {
        var (defeated, total) = (raid.EnemiesDefeatedCount, raid.EnemiesTotalCount);
        // The cast avoids integer division: 3 of 12 gives 0.25 instead of 0.
        rewardFillBar.Value = defeated / (float)total;
        rewardProgressText.Value = $"{defeated} / {total}";
        var prize = ShortEventTemplateList.GetRaidEvent()!;
        // Enemies count from 1, so tags[0] belongs to enemy 1. With 3 of 12 defeated, the slices
        // below hold enemies 1 to 3 and 4 to 12. The defeated count must lie between 0 and total,
        // or slicing throws.
        string[] tags = [.. Enumerable.Range(1, total).Select(enemy => prize.GetRaidRewardTag(raid.Level, enemy))];
        Fill(availableRewardContainer, tags[..defeated]);
        Fill(notAvailableRewardContainer, tags[defeated..]);
        (wonPart.Active, aheadPart.Active) = (defeated > 0, defeated < total);
        rewardClaimButton.Interactable = raid.IsRewardCanBeClaimed;
    }

    void Fill(SceneObject container, string[] tags)
    {
        // Removes the cards of an earlier Init, which would otherwise pile up.
        container.DestroyChildren();
        foreach (var line in RewardSummary.GetForShop(tags))
        {
            var card = rewardCardTemplate.Copy(container);
            card.Setup(line, true);
            card.ActivateFragments(false);
        }
    }

    public void ClaimReward() => UserProfile.Instance.raidData!.TryClaimReward(true, reward =>
    {
        // The event is raised even if the panel is gone, so listeners still get the reward.
        if (this.Exists()) Close();
        onRewardClaimed?.Invoke(reward);
    });

    public void Close() => Object.Active = false;
}
