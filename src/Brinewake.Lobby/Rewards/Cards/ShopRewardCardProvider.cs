/*
 * Picks the gear template for Gear and the base template for other types, and turns off the
 * fragments on each card that is a RewardCard.
 */
namespace Brinewake.Lobby.Rewards.Cards;

public sealed class ShopRewardCardProvider : CardFabricBase
{
    public required Template<RewardCardBase> gearCard, baseCard;

    public override Template<RewardCardBase> GetCardTemplate(RewardItemType type) => type == RewardItemType.Gear ? gearCard : baseCard;

    public override RewardCardBase CreateCard(RewardItemData data, SceneObject container)
    {
        var card = base.CreateCard(data, container);
        (card as RewardCard)?.ActivateFragments(false);
        return card;
    }
}
