using Newtonsoft.Json;

namespace Brinewake.Core.Rewards;

/// <summary>A reward shown together with the loot box it came from.</summary>
public sealed class ServerAditionalReward
{
    [JsonProperty("reward")] public ServerReward? reward;
    [JsonProperty("lootbox_template_id")] public string? lootboxTemplateid;
}
