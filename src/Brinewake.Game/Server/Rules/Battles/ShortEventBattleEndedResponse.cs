/*
 * Returns the battle's reward and, separately, a milestone reward; either can be null.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.Battles;

public sealed class ShortEventBattleEndedResponse : BattleResponse
{
    [JsonProperty("reward")] public ServerReward? reward;
    [JsonProperty("milestone_reward")] public ServerReward? milestoneReward;
}
