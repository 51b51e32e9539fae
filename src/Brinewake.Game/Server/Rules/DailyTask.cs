/*
 * Adds to the stored mission a reward of its own, which can be null.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules;

public sealed class DailyTask : AbstractMission
{
    [JsonProperty("reward")] public ServerReward? Reward;
}
