using Newtonsoft.Json;

namespace Brinewake.Core.Server.Online;

public sealed class GetSlotResponse : BaseResponse
{
    /// <summary>Contains only slots that have been written.</summary>
    [JsonProperty("params")] public Dictionary<string, string> parameters = [];
}
