/*
 * Sells one shop product to the player. Execute looks it up, works out its price once and lets
 * ProductCanBePurchased check it, and a refusal up to that point leaves the profile unchanged.
 * Then Pay moves the currency or notes the time, RewardOf supplies the goods, and the profile
 * receives them. The order matters: the answer reads back the time that Pay has stored for a free
 * product.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Shop;

/// <summary>Buys a product for coins or gems, or takes a free one that is due.</summary>
public sealed class ShopPurchaseItemRequest(string productId) : ProfileRequest("ShopPurchaseItemRequest")
{
    [JsonProperty("product_id")] public string productId = productId;

    /// <summary>
    /// Json.NET creates the request through this constructor and then fills in product_id.
    /// </summary>
    [JsonConstructor] ShopPurchaseItemRequest() : this("") { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        if (!ShopContentList.TryGetValue(productId, out var product)) return Refuse("Продукт не найден");
        // The check, the payment and the event share this amount. A daily product with price 20
        // and a reward of 5 items costs 100.
        var price = CalcProductPrice(product, profile);
        if (!ProductCanBePurchased(product, price, profile, out var reason)) return Refuse(reason);
        Pay(product, price, profile);
        var reward = RewardOf(product, profile);
        profile.AddReward(reward, [RewardSourceTag.Shop]);
        // Only a positive price is reported here; Pay itself reports products that cost nothing or
        // pay the player.
        if (product.Currency != null && price > 0)
            ServerEventsManager.SendCurrencyEvent(CurrencyEvent.ActionType.BoughtShopProduct, productId,
                product.priceType == PurchasePriceType.Soft ? price : 0, product.priceType == PurchasePriceType.Hard ? price : 0);
        return new ShopPurchaseItemResponse
        {
            reward = reward,
            takenTime = product.IsFree ? profile.productsInfo.freeProductsLastGet![productId] : null,
        };
    }

    /// <summary>Daily products are priced per piece.</summary>
    static int CalcProductPrice(ShopProduct product, ServerProfileData profile) =>
        profile.productsInfo.everydayProducts?.TryGetValue(product.id, out var today) == true
            ? product.price * today.Item2.CalcRewardItemsCount() : product.price;

    /// <summary>
    /// The arms are tried from top to bottom and the first that matches gives the reason, so an
    /// empty reason means that the purchase is allowed.
    /// </summary>
    static bool ProductCanBePurchased(ShopProduct product, int price, ServerProfileData profile, out string reason)
    {
        // Null if the product was never taken, which lets both time limits below pass.
        long? lastTaken = profile.productsInfo.freeProductsLastGet?.TryGetValue(product.id, out var taken) == true ? taken : null;
        // A currency product at zero or less is limited by calendar date: taken at 23:50, it is
        // available again at 00:10. A Time product has to wait its whole RestockTime instead.
        reason = product.priceType switch
        {
            _ when !product.CanBeSellingToday() => "Товар недоступен сегодня.",
            _ when product.Currency != null && price <= 0 && lastTaken is { } time && Utils.GetDate(time).Date == Utils.GetCurrentDate().Date =>
                "Товар можно купить только один раз в день.",
            PurchasePriceType.Time when lastTaken is { } time && Utils.GetCurrentTime() - time < product.RestockTime =>
                "Попытка получить бесплатный товар до истечения таймера.",
            _ when product.Currency is { } currency && profile.BalanceOf(currency) < price =>
                $"Недостаточно {(currency == RewardItemType.Hard ? "хард" : "софт")} валюты",
            _ => "",
        };
        return reason.Length == 0;
    }

    /// <summary>A negative price is paid to the player.</summary>
    static void Pay(ShopProduct product, int price, ServerProfileData profile)
    {
        if (product.Currency is { } currency)
        {
            if (price > 0)
            {
                // Returning here keeps paid purchases out of the record of free products, so they
                // aren't limited to one a day.
                profile.Charge(currency, price);
                return;
            }
            // Subtracting a negative price adds to the balance: 100 with a price of -30 becomes
            // 130. A price of 0 changes nothing.
            profile.BalanceOf(currency) -= price;
            if (price < 0)
                ServerEventsManager.SendCurrencyEvent(CurrencyEvent.ActionType.AcquireCurrency, [RewardSourceTag.Shop],
                    currency == RewardItemType.Soft ? -price : 0, currency == RewardItemType.Hard ? -price : 0);
        }
        else if (product.priceType != PurchasePriceType.Time) return;
        // Reached by Time products and by currency products that cost nothing or less.
        AddFreeProductBoughtTime(product.id, profile);
    }

    /// <summary>
    /// Stores the time that ProductCanBePurchased compares at the next attempt, replacing an
    /// earlier one.
    /// </summary>
    static void AddFreeProductBoughtTime(string id, ServerProfileData profile)
    {
        (profile.productsInfo.freeProductsLastGet ??= [])[id] = Utils.GetCurrentTime();
        ServerEventsManager.SendCurrencyEvent(CurrencyEvent.ActionType.GetFreeItem, id, 0, 0);
    }

    /// <summary>
    /// A daily product gives the reward already stored for it, the same one its price was counted
    /// from; others get one generated from their tag.
    /// </summary>
    static ServerReward RewardOf(ShopProduct product, ServerProfileData profile)
    {
        if (profile.productsInfo.everydayProducts is not { } products || !products.TryGetValue(product.id, out var today))
            return RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(product.rewardTag), profile);
        // The pair is replaced as a whole, with its flag set and its reward kept.
        products[product.id] = new(true, today.Item2);
        return today.Item2;
    }
}
