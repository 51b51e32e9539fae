namespace Brinewake.Lobby.Progression.Cards;

/// <summary>Lays a reward out as a row of cards.</summary>
public sealed class RewardLogicComponent : Component
{
    public required SceneObject cardsContainer;
    public required Template<RewardCard> cardTemplate;
    /// <summary>Else the owner shows the cards one after the other.</summary>
    public bool showAfterInstantiate = true;

    public List<RewardCard> RewardObjects { get; } = [];
    public int RewardObjectsCount => RewardObjects.Count;

    /// <returns>False when there is nothing to show; then all stays as it was.</returns>
    public bool Init(string rewardTag, bool showAfterInstantiate) => rewardTag.Length > 0 && Init(new RewardSummary(rewardTag), showAfterInstantiate);
    public bool Init(Reward? reward, bool showAfterInstantiate) => reward != null && Init(new RewardSummary(reward), showAfterInstantiate);

    public bool Init(RewardSummary summary, bool showAfterInstantiate)
    {
        if (summary.IsEmpty()) return false;
        this.showAfterInstantiate = showAfterInstantiate;
        RewardObjects.Clear();
        cardsContainer.DestroyChildren();
        foreach (var line in summary.items) AddCard(line);
        return true;
    }

    void AddCard(RewardItemData line)
    {
        var card = cardTemplate.Copy(cardsContainer);
        RewardObjects.Add(card);
        card.Setup(line, true);
        card.Object.Active = showAfterInstantiate;
    }
}
