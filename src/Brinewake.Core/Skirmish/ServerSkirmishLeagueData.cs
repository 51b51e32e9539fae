using Newtonsoft.Json;

namespace Brinewake.Core.Skirmish;

public sealed class ServerSkirmishLeagueData
{
    public const int ENEMIES_IN_LEAGUE = 49;

    /// <summary>How much of a captain's place in his league depends on the day.</summary>
    const double DailyPart = 0.05;

    [JsonProperty("template_id")] public string? templateId;
    [JsonProperty("users")] public ServerLeagueUser[] users = [];

    public ServerSkirmishLeagueData() { }

    /// <summary>
    /// The same captains each time, and until the next day with the same ratings, so that the player knows whom he has overtaken. From day to day they
    /// move a little, as if they had fought in the meantime. The first is always about to leave for the next league, so that every player in this one has
    /// somebody to overtake.
    /// </summary>
    public ServerSkirmishLeagueData(SkirmishLeagueTemplate league)
    {
        templateId = league.id;
        var (usual, today) = (new Random(SkirmishLeagueTemplateList.GetInternalIndex(league.id)), new Random((int)Utils.GetCurrentDay()));
        users = [.. NamesIn(league).Select(name => new ServerLeagueUser
        {
            name = name,
            rating = (int)double.Lerp(league.fromRating, league.BestRating, double.Lerp(usual.NextDouble(), today.NextDouble(), DailyPart)),
        })];
        users[0].rating = league.BestRating - 1;
    }

    public static IEnumerable<string> NamesIn(SkirmishLeagueTemplate league)
    {
        var first = SkirmishLeagueTemplateList.GetInternalIndex(league.id) * ENEMIES_IN_LEAGUE;
        return Enumerable.Range(first, ENEMIES_IN_LEAGUE).Select(RivalNames.Get);
    }
}
