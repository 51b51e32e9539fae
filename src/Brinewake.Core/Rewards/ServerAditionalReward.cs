using Newtonsoft.Json;

namespace Brinewake.Core.Rewards;

/// <summary>The contents of a loot box, shown together with it.</summary>
public sealed class ServerAditionalReward
{
    [JsonProperty("reward")] public ServerReward? reward;
    [JsonProperty("lootbox_template_id")] public string? lootboxTemplateid;
}
