/*
 * Closes the listed sales in the profile, skipping ids without a record.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Shop.Sales;

public sealed class SalesEndedRequest(List<string> sales) : ProfileRequest("SalesEndedRequest")
{
    [JsonProperty("ended_sales")] public List<string> endedSales = sales;

    [JsonConstructor] SalesEndedRequest() : this([]) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        foreach (var id in endedSales)
        {
            if (!container.profile.sales.TryGetValue(id, out var sale)) continue;
            // Must come before End, which clears activeTrigger. Forgetting the trigger lets a
            // repeatable sale start from it again.
            if (ShopSalesList.TryGetValue(id, out var template) && template.isReapatable) sale.RemoveUsedTrigger(sale.activeTrigger ?? "");
            sale.End();
        }
        return new BaseResponse();
    }
}
