using Newtonsoft.Json;

namespace Brinewake.Core.Skirmish;

public sealed class SkirmishLeagueGetDataResponse : BaseResponse
{
    /// <summary>Null until all predefined opponents are beaten.</summary>
    [JsonProperty("league_data")] public ServerSkirmishLeagueData? leagueData;
    /// <summary>Leagues whose reward was claimed.</summary>
    [JsonProperty("completed_leagues")] public List<string> completedLeagues = [];
}
