/*
 * Carries the battle's reward and the milestones' reward separately; either stays null if nothing
 * was granted.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.ShortEvents;

public sealed class ShortEventBattleEndedResponse : BattleResponse
{
    [JsonProperty("reward")] public ServerReward? reward;
    [JsonProperty("milestone_reward")] public ServerReward? milestoneReward;
}
