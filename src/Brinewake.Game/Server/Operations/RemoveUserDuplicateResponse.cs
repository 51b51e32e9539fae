/*
 * Tells whether the removal succeeded; a missing key reads as false.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Operations;

public sealed class RemoveUserDuplicateResponse : BaseResponse
{
    [JsonProperty("success")] public bool isSuccess;
}
