/*
 * Turns a store product into a reward, lets running sales change it, and then writes it to the
 * profile. GetRewardTemplate supplies the rows, RewardSimulator generates the reward with its
 * chests listed apart, and ApplySales alters the main reward. Sales are marked as used and rewards
 * are added after the check on ships, so a refusal there leaves no sale spent and no part of the
 * reward added.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Shop;

/// <summary>Grants a product bought in the store, including the effects of running sales.</summary>
public sealed class IAPSuccesfulPurchaseRequest(string productId, string storeId) : ProfileRequest("IAPSuccessfulPurchaseRequest")
{
    [JsonProperty("product_id")] public string productId = productId;
    [JsonProperty("inapp_product_id")] public string storeId = storeId;

    [JsonConstructor] IAPSuccesfulPurchaseRequest() : this("", "") { }

    public override bool NeedWaitSaveProfileBeforeResponse => true;

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        if (!ShopContentList.TryGetValue(productId, out var product))
        {
            World.Current.Log.Error($"Product with id {storeId} not found in ShopContentList");
            return Refuse($"Product with id {storeId} not found in ShopContentList");
        }
        var lootboxes = new List<ServerAditionalReward>();
        var reward = RewardSimulator.GenerateReward(GetRewardTemplate(product, profile), profile, rewardWithAnimation: lootboxes);
        // When chests are not shown apart, their contents go into the main reward. The null then
        // tells the code below and the response that there are no separate chests.
        if (!GameParameters.showLootboxesInOffers)
        {
            foreach (var lootbox in lootboxes) reward.Merge(lootbox.reward);
            lootboxes = null;
        }
        // A sale also multiplies the gems in chests, whether or not these are shown apart.
        var inChests = lootboxes?.Sum(lootbox => lootbox.reward!.hardCash) ?? 0;
        // The gems from chests are lent to the main reward while the sales run, and the extra
        // stays there. With 100 gems, 50 more in chests and a sale that doubles them, 150 becomes
        // 300, which leaves 250 here and the 50 in the chests.
        reward.hardCash += inChests;
        var sales = ApplySales(reward, product, profile);
        reward.hardCash -= inChests;
        ServerReward[] granted = [reward, .. lootboxes?.Select(lootbox => lootbox.reward!) ?? []];
        // Counts ships over all parts, so one in the main reward and another in a chest are
        // refused as well.
        ServerShipData[] ships = [.. granted.SelectMany(part => part.ships ?? [])];
        if (ships.Length > 1) return Refuse("Нельзя в награде выдавать больше одного корабля");

        foreach (var sale in sales) profile.sales[sale].Use();
        foreach (var part in granted) profile.AddReward(part, [RewardSourceTag.IAP]);
        // Follows the granting of rewards, so the active id points to a ship the player has
        // already received.
        if (ships is [var ship]) profile.activeShip = ship.id;
        ServerEventsManager.SendCurrencyEvent(CurrencyEvent.ActionType.BoughtInapp, 0, 0);
        ServerEventsManager.SendCurrencyEvent(CurrencyEvent.ActionType.BoughtShopProduct, productId, 0, 0);
        var offer = profile.productsInfo.adaptiveShipOfferData;
        if (offer?.OfferId == productId) offer.isBought = true;
        return new IAPSuccesfulPurchaseResponse
        {
            reward = reward,
            additionalRewards = lootboxes,
            usedSales = sales,
            shipAdaptiveOffer = offer,
        };
    }

    /// <summary>For the player's adaptive ship offer, the product's rows get the offer's own ship and gear.</summary>
    static IReadOnlyList<RewardTemplate> GetRewardTemplate(ShopProduct product, ServerProfileData profile)
    {
        var rows = RewardTemplateList.GetByTag(product.rewardTag);
        // Other products keep their table rows even while the player has an adaptive offer.
        return profile.productsInfo.adaptiveShipOfferData is { } offer && offer.OfferId == product.id ? offer.ToClientData().PutInto(rows) : rows;
    }

    /// <summary>Returns the ids of the sales that were applied.</summary>
    static List<string> ApplySales(ServerReward reward, ShopProduct product, ServerProfileData profile)
    {
        var used = new List<string>();
        // The sales work on the same reward one after another, so each starts from what the
        // previous one left.
        foreach (var (id, record) in profile.sales)
        {
            // A sale without an active trigger is not running. One whose id is no longer in the
            // table is skipped too.
            if (string.IsNullOrEmpty(record.activeTrigger) || !ShopSalesList.TryGetValue(id, out var template)) continue;
            var sale = template.Create(record.activeTrigger);
            if (!sale.CanBeApplied(product)) continue;
            sale.ApplyToReward(reward, profile, product);
            // The id is just noted here; Execute calls Use once the reward has passed its check.
            used.Add(id);
        }
        return used;
    }
}
