/*
 * Fills one card of the strip with its rating and a smaller card for each line of the step's
 * reward. CommonTrophyRoad calls Init on a fresh copy and later switches the claimed look by
 * comparing Rating with the player's.
 */
namespace Brinewake.Lobby.Rewards;

/// <summary>The reward for reaching one rating.</summary>
public sealed class CommonTrophyRoadReward : Component
{
    CommonTrophyRoadData data = new();

    public required SceneObject rewardContainer, checker, claimBorder;
    public required Template<RewardCard> rewardCardTemplate;
    public required Text rating;
    public required Rect footerCorner;
    public PaintKey basicColor = "disc.blue", claimedColor = "disc.green";

    public int Rating => data.rating;

    public void Init(CommonTrophyRoadData data)
    {
        this.data = data;
        rating.Value = $"{data.rating}";
        // Cards are only added here, so a second Init would leave the earlier ones in place.
        foreach (var line in RewardSummary.GetForShop(data.rewardTag))
        {
            var card = rewardCardTemplate.Copy(rewardContainer);
            card.Setup(line, true);
            card.ActivateFragments(false);
        }
        MarkAsClaimed(false);
    }

    public void MarkAsClaimed(bool value)
    {
        checker.Active = claimBorder.Active = value;
        footerCorner.Paint = value ? claimedColor : basicColor;
    }
}
