using Newtonsoft.Json;

namespace Brinewake.Core.Skirmish;

public sealed class ServerSkirmishLeagueData
{
    public const int ENEMIES_IN_LEAGUE = 49;

    [JsonProperty("template_id")] public string? templateId;
    [JsonProperty("users")] public ServerLeagueUser[] users = [];

    public ServerSkirmishLeagueData() { }

    /// <summary>
    /// The same captains each time, but with new ratings, as if they had fought in the meantime. The first is always about to leave for the next league,
    /// so that every player in this one has somebody to overtake.
    /// </summary>
    public ServerSkirmishLeagueData(SkirmishLeagueTemplate league)
    {
        templateId = league.id;
        users =
            [.. NamesIn(league).Select(name => new ServerLeagueUser { name = name, rating = Utils.Random(league.fromRating, league.BestRating) })];
        users[0].rating = league.BestRating - 1;
    }

    public static IEnumerable<string> NamesIn(SkirmishLeagueTemplate league)
    {
        var first = SkirmishLeagueTemplateList.GetInternalIndex(league.id) * ENEMIES_IN_LEAGUE;
        return Enumerable.Range(first, ENEMIES_IN_LEAGUE).Select(RivalNames.Get);
    }
}
