/*
 * Answers a hiring with the profile's captains.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Captains;

public sealed class UnlockCaptainResponse : BaseResponse
{
    [JsonProperty] public ServerCaptainData[] captains = [];
}
