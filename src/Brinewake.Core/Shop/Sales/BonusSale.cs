/*
 * Applies a bonus to products of one category that are paid for in the app. A multiplier raises
 * only the reward's hardCash, so 100 with a multiplier of 2 becomes 200; a reward bonus generates
 * the contents of its tag into the same reward.
 */
namespace Brinewake.Core.Shop.Sales;

/// <summary>Increases the contents of products of one category, or adds something to them.</summary>
public sealed class BonusSale(ShopSale shopSale, string triggerGroupId) : SaleBase(shopSale, triggerGroupId), ISale
{
    public BonusData data => Template.bonus;
    public int Multiplier => TriggerTexts.ReadNumber(data.value);

    public bool CanBeApplied(ShopProduct product) => product.priceType == PurchasePriceType.InApp && product.category == data.shopCategory;
    public string GetRewardTag() => data.type == BonusType.Reward ? data.value : "";

    public void ApplyToReward(ServerReward reward, ServerProfileData profile, ShopProduct product)
    {
        if (data.type == BonusType.Multiplier) reward.hardCash *= Multiplier;
        else
        {
            // GenerateReward collects animated rewards in this list, so they are merged into the
            // purchase's reward afterwards.
            var lootboxes = new List<ServerAditionalReward>();
            RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(data.value), profile, reward, rewardWithAnimation: lootboxes);
            foreach (var lootbox in lootboxes) reward.Merge(lootbox.reward);
        }
    }
}
