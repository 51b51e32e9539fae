/*
 * Creates reward cards for gear and switches off the value on any GearRewardCard that the base
 * class returns. Types other than Gear and GearRandom end in a NotImplementedException, so callers
 * must filter them out first.
 */
namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>Only supports gear; the card shows everything else itself.</summary>
public sealed class RewardCardFabric : CardFabricBase
{
    public required Template<RewardCardBase> gearCard;

    public override Template<RewardCardBase> GetCardTemplate(RewardItemType type) =>
        type is RewardItemType.Gear or RewardItemType.GearRandom ? gearCard : throw new NotImplementedException($"No card for {type}");

    public override RewardCardBase CreateCard(RewardItemData data, SceneObject container)
    {
        var card = base.CreateCard(data, container);
        (card as GearRewardCard)?.EnableValue(false);
        return card;
    }
}
