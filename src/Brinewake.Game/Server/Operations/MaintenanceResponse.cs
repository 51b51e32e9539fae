/*
 * Carries the server's state as text, under the key server_state.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Operations;

public sealed class MaintenanceResponse : BaseResponse
{
    [JsonProperty("server_state")] public string? state;
}
