/*
 * Reports the status of a profile update as error_code in JSON.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.Players;

public sealed class UpdateProfileResponse : BaseResponse
{
    [JsonProperty("error_code")] public ProfileUpdateStatus errorCode;
}
