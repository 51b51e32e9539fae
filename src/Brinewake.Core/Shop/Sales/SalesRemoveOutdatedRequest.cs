/*
 * Asks the profile to drop its record of each listed sale. The JSON constructor starts with an
 * empty list, to be filled from the outdated_sales property.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Shop.Sales;

/// <summary>Removes sales that no longer exist in the tables.</summary>
public sealed class SalesRemoveOutdatedRequest(List<string> sales) : ProfileRequest("SalesRemoveOutdatedRequest")
{
    [JsonProperty("outdated_sales")] public List<string> outdatedSales = sales;

    [JsonConstructor] SalesRemoveOutdatedRequest() : this([]) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        foreach (var id in outdatedSales) container.profile.RemoveSaleData(id);
        return new BaseResponse();
    }
}
