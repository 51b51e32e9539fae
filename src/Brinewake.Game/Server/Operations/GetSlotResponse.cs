using Newtonsoft.Json;

namespace Brinewake.Server.Operations;

public sealed class GetSlotResponse : BaseResponse
{
    /// <summary>Only those that have been written.</summary>
    [JsonProperty("params")] public Dictionary<string, string> parameters = [];
}
