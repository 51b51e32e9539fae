using Newtonsoft.Json;

namespace Brinewake.Core.Shop.Sales;

/// <summary>Reports the sales that the client has started, each with its trigger and end.</summary>
public sealed class SalesStartedRequest(List<(string Sale, string Trigger, long End)> sales) : ProfileRequest("SalesStartedRequest")
{
    [JsonProperty("updatedSales")] public List<(string Sale, string Trigger, long End)> updatedSales = sales;

    [JsonConstructor] SalesStartedRequest() : this([]) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        foreach (var (sale, trigger, end) in updatedSales) container.profile.AddSaleData(sale, trigger, end);
        return new BaseResponse();
    }
}
