/*
 * Returns a league reward and the list of completed leagues.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.Leagues;

public sealed class LeagueRewardResponse : BaseResponse
{
    /// <summary>
    /// Without a reward the key is left out, while the list below is written even when empty.
    /// </summary>
    [JsonProperty("reward", NullValueHandling = NullValueHandling.Ignore)] public ServerReward? reward;
    [JsonProperty] public List<string> skirmishLeaguesCompleted = [];
}
