/*
 * Sends the device id, an optional social account and the client's version and platform. It
 * requires no authentication, since it is itself the login.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Server.Online;

/// <summary>Logs the player in to the game server.</summary>
public sealed class AuthorizationRequest(string deviceId, int socialNetworkId, string? socialId, string clientVersion, bool reconnect)
    : OnlineRequest<AuthorizationResponse>("AuthRequest")
{
    /// <summary>
    /// Without a social account an empty string is sent instead of null.
    /// </summary>
    [JsonProperty] public string sn_uid = socialId ?? "";
    [JsonProperty] public int sn_id = socialNetworkId;
    [JsonProperty] public string uid = deviceId;
    [JsonProperty("version")] public string clientVersion = clientVersion;
    [JsonProperty("platform")] public string clientPlatform = Utils.GetClientPlatformName();
    /// <summary>Sent after a lost connection has been restored.</summary>
    [JsonProperty] public bool reconnect = reconnect;

    /// <summary>
    /// Json.NET creates the object through this constructor and then fills the fields from the
    /// JSON.
    /// </summary>
    [JsonConstructor] AuthorizationRequest() : this("", 0, null, "", false) { }

    public override bool IsAuthenticationRequired => false;
}
