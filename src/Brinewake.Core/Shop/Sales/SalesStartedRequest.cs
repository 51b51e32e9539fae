using Newtonsoft.Json;

namespace Brinewake.Core.Shop.Sales;

/// <summary>The client tells which sales begin, each with what started it and when it ends.</summary>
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
