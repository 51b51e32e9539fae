/*
 * Appends a purchase to the list in the profile and returns the whole list. It grants no goods;
 * IAPSuccesfulPurchaseRequest does that.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Shop;

/// <summary>Records a purchase in the store with its price.</summary>
public sealed class IAPSavePurchaseRequest(string shopId, string productId, string price) : ProfileRequest("IAPSavePurchaseRequest")
{
    [JsonProperty("shop_id")] public string shopId = shopId;
    [JsonProperty("product_id")] public string productId = productId;
    [JsonProperty("price")] public string price = price;

    [JsonConstructor] IAPSavePurchaseRequest() : this("", "", "") { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        // The new entry goes last. Its price is parsed and written back in the invariant culture,
        // so the stored text has a decimal point whatever the locale of the machine.
        profile.purchases = [.. profile.purchases, new ServerPurchaseData
        {
            shopId = shopId,
            productId = productId,
            price = Utils.ParseFloat(price).ToString(System.Globalization.CultureInfo.InvariantCulture),
        }];
        return new IAPSavePurchaseResponse { purchases = profile.purchases };
    }
}
