/*
 * Answers UpdateProfileRequest; errorCode keeps its default unless a name rule was broken.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Profile;

public sealed class UpdateProfileResponse : BaseResponse
{
    [JsonProperty("error_code")] public ProfileUpdateStatus errorCode;
}
