using Newtonsoft.Json;

namespace Brinewake.Core.Skirmish;

public sealed class SkirmishLeagueGetDataResponse : BaseResponse
{
    /// <summary>None before all written opponents are beaten.</summary>
    [JsonProperty("league_data")] public ServerSkirmishLeagueData? leagueData;
    /// <summary>Those whose reward was taken.</summary>
    [JsonProperty("completed_leagues")] public List<string> completedLeagues = [];
}
