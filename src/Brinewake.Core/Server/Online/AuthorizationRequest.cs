using Newtonsoft.Json;

namespace Brinewake.Core.Server.Online;

/// <summary>Tells the server who plays.</summary>
public sealed class AuthorizationRequest(string deviceId, int socialNetworkId, string? socialId, string clientVersion, bool reconnect)
    : OnlineRequest<AuthorizationResponse>("AuthRequest")
{
    [JsonProperty] public string sn_uid = socialId ?? "";
    [JsonProperty] public int sn_id = socialNetworkId;
    [JsonProperty] public string uid = deviceId;
    [JsonProperty("version")] public string clientVersion = clientVersion;
    [JsonProperty("platform")] public string clientPlatform = Utils.GetClientPlatformName();
    /// <summary>The connection was lost and has come back.</summary>
    [JsonProperty] public bool reconnect = reconnect;

    [JsonConstructor] AuthorizationRequest() : this("", 0, null, "", false) { }

    public override bool IsAuthenticationRequired => false;
}
