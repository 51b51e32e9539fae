/*
 * Carries a success flag that stays false if the answer lacks it.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Server.Online;

public sealed class RemoveUserDuplicateResponse : BaseResponse
{
    [JsonProperty("success")] public bool isSuccess;
}
