/*
 * Fills a container with one card for each line of a reward summary and remembers the cards, so
 * that the next fill can destroy them first.
 */
namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>Shows a possible reward as a row of cards; hidden if it is empty.</summary>
public sealed class RewardPanel : Component
{
    readonly List<RewardCard> rewardItemsUi = [];

    public required SceneObject rewardContainer;
    public required Template<RewardCard> rewardTemplate;

    public void SetupReward(string rewardTag, string? enemyShipTemplateId = null)
    {
        var summary = new RewardSummary(rewardTag, enemyShipTemplateId);
        if (!summary.IsEmpty()) SetupReward(summary);
        // An empty reward just hides the panel. Its old cards stay until the next fill or
        // ClearRewards.
        Object.Active = !summary.IsEmpty();
    }

    /// <summary>
    /// Leaves Object.Active alone, so a direct caller controls the visibility.
    /// </summary>
    public void SetupReward(RewardSummary summary)
    {
        ClearRewards();
        foreach (var line in summary.items)
        {
            var card = rewardTemplate.Copy(rewardContainer);
            card.Setup(line, true);
            rewardItemsUi.Add(card);
        }
    }

    public void ClearRewards()
    {
        foreach (var card in rewardItemsUi) card.Object.Destroy();
        rewardItemsUi.Clear();
    }
}
