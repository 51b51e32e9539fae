/*
 * Asks for more armada fights and states whether ads were used.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.ClosedModes;

public sealed class BuyArmadaFightsRequest(bool adsUsed) : ArmadaInfoRequest("BuyArmadaFightsRequest")
{
    [JsonProperty("ads_used")] public bool adsUsed = adsUsed;

    /// <summary>
    /// Json.NET starts from false, then sets the value found in the JSON.
    /// </summary>
    [JsonConstructor] BuyArmadaFightsRequest() : this(false) { }
}
