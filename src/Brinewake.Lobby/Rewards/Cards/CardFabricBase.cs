namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>Chooses the card template for an entry of a reward.</summary>
public abstract class CardFabricBase : Component
{
    public abstract Template<RewardCardBase> GetCardTemplate(RewardItemType type);

    public virtual RewardCardBase CreateCard(RewardItemData data, SceneObject container)
    {
        var card = GetCardTemplate(data.GetItemType).Copy(container);
        card.Setup(data, true);
        return card;
    }
}
