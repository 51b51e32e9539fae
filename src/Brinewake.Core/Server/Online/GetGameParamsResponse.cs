using Newtonsoft.Json;

namespace Brinewake.Core.Server.Online;

public sealed class GetGameParamsResponse : BaseResponse
{
    /// <summary>Contains only parameters that the server knows.</summary>
    [JsonProperty("params")] public Dictionary<string, string> parameters = [];
}
