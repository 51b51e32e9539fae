/*
 * Holds the server's state, or null if the answer omits it.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Server.Online;

public sealed class MaintenanceResponse : BaseResponse
{
    [JsonProperty("server_state")] public string? state;
}
