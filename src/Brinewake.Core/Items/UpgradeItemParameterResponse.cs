using Newtonsoft.Json;

namespace Brinewake.Core.Items;

/// <summary>Both fields are null if the attempt failed.</summary>
public sealed class UpgradeItemParameterResponse : BaseResponse
{
    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)] public string? upgradedItem;
    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)] public Dictionary<string, int>? upgradedParameters;
}
