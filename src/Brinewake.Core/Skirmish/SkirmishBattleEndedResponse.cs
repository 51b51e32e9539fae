/*
 * Reports a settled skirmish: the reward, the chests won, and the counters as Win or Lose left
 * them.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Skirmish;

public sealed class SkirmishBattleEndedResponse : BattleResponse
{
    [JsonProperty("reward")] public ServerReward? reward;
    /// <summary>The chests won, which are opened one by one.</summary>
    [JsonProperty("aditional_rewards")] public List<ServerAditionalReward> additionalRewards = [];
    /// <summary>
    /// Wins towards the next chest, back at 0 once the required number is reached.
    /// </summary>
    [JsonProperty("skirmish_basic_reward_counter")] public int skirmishBasicRewardCounter;
    [JsonProperty("skirmish_win_streak")] public int skirmishStreakRewardCounter;
    [JsonProperty("skirmish_win_counter")] public int skirmishWinCounter;
    [JsonProperty("league_changed")] public bool leagueChanged;
}
