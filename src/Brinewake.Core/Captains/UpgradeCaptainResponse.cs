/*
 * Answers an upgrade with the profile's captains.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Captains;

public sealed class UpgradeCaptainResponse : BaseResponse
{
    [JsonProperty] public ServerCaptainData[] captains = [];
}
