/*
 * Maps a captain's template id and upgrade level to their JSON keys.
 */
using Newtonsoft.Json;

namespace Brinewake.Profile.Document;

public sealed class ServerCaptainData
{
    [JsonProperty("@template_id")] public string? templateId;
    [JsonProperty("upgrade_level")] public int upgradeLevel;
}
