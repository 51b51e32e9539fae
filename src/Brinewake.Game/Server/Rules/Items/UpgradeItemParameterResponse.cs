/*
 * Returns the upgraded item and its changed parameters by name.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.Items;

/// <summary>Empty when the attempt failed.</summary>
public sealed class UpgradeItemParameterResponse : BaseResponse
{
    /// <summary>
    /// A null is left out of the JSON, so readers have to take a missing key as no upgrade.
    /// </summary>
    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)] public string? upgradedItem;
    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)] public Dictionary<string, int>? upgradedParameters;
}
