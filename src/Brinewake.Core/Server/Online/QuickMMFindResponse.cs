using Newtonsoft.Json;

namespace Brinewake.Core.Server.Online;

/// <summary>All fields are empty if no opponent was found.</summary>
public sealed class QuickMMFindResponse : BaseResponse
{
    [JsonProperty("uid")] public string? enemyInternalId;
    [JsonProperty("name")] public string? enemyName;
    [JsonProperty("info")] public string? enemyInfo;
    [JsonProperty("build")] public string? enemyBuild;
    [JsonProperty("rating")] public int enemyRating;
}
