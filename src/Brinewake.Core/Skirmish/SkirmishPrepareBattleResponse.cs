/*
 * Carries the chosen opponent, whether it is predefined, and the streak counter after any reset
 * for leaving.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Skirmish;

public sealed class SkirmishPrepareBattleResponse : BaseResponse
{
    [JsonProperty("enemy")] public ServerProfileData? enemy;
    [JsonProperty("is_predefined")] public bool isPredefined;
    [JsonProperty("skirmish_streak_reward_counter")] public int skirmishStreakRewardCounter;
}
