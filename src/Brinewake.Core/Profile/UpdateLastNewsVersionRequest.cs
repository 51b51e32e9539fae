/*
 * Carries a news version to the stored profile, where it replaces the old number without
 * comparison.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Profile;

public sealed class UpdateLastNewsVersionRequest(int newsVersion) : ProfileRequest("UpdateLastNewsVersionRequest")
{
    [JsonProperty("news_version")] public int newsVersion = newsVersion;

    /// <summary>
    /// Lets Json.NET create the request and then fill in newsVersion.
    /// </summary>
    [JsonConstructor] UpdateLastNewsVersionRequest() : this(0) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        container.profile.lastNewsVersion = newsVersion;
        return new BaseResponse();
    }
}
