using Newtonsoft.Json;

namespace Brinewake.Core.Armada;

public sealed class BuyArmadaFightsRequest(bool adsUsed) : ArmadaInfoRequest("BuyArmadaFightsRequest")
{
    [JsonProperty("ads_used")] public bool adsUsed = adsUsed;

    [JsonConstructor] BuyArmadaFightsRequest() : this(false) { }
}
