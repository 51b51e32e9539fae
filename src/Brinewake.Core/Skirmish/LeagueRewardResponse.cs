/*
 * Answers a league reward claim; a null reward is left out of the JSON.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Skirmish;

public sealed class LeagueRewardResponse : BaseResponse
{
    [JsonProperty("reward", NullValueHandling = NullValueHandling.Ignore)] public ServerReward? reward;
    [JsonProperty] public List<string> skirmishLeaguesCompleted = [];
}
