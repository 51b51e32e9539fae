/*
 * Asks the server for the parameters with the given keys, and requires no login, so it can precede
 * authorization.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Server.Online;

public sealed class GetGameParamsRequest(params string[] keys) : OnlineRequest<GetGameParamsResponse>("GetGameParamsRequest")
{
    [JsonProperty("params")] public string[] parameters = keys;

    [JsonConstructor] GetGameParamsRequest() : this([]) { }

    public override bool IsAuthenticationRequired => false;
}
