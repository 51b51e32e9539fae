/*
 * Picks the lootbox template for reward type LootBox and the base template for any other type.
 */
namespace Brinewake.Lobby.Spare;

public sealed class OfferRewardCardProvider : CardFabricBase
{
    public required Template<RewardCardBase> lootboxCard, baseCard;

    public override Template<RewardCardBase> GetCardTemplate(RewardItemType type) => type == RewardItemType.LootBox ? lootboxCard : baseCard;
}
