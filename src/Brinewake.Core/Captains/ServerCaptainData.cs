/*
 * An owned captain's template id and level in JSON form.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Captains;

public sealed class ServerCaptainData
{
    [JsonProperty("@template_id")] public string? templateId;
    [JsonProperty("upgrade_level")] public int upgradeLevel;
}
