/*
 * Stores a skirmish league and its users; the constructor that takes a template fills it with 49
 * randomly made opponents.
 */
using Newtonsoft.Json;

namespace Brinewake.Profile.Document;

public sealed class ServerSkirmishLeagueData
{
    public const int ENEMIES_IN_LEAGUE = 49;

    [JsonProperty("template_id")] public string? templateId;
    [JsonProperty("users")] public ServerLeagueUser[] users = [];

    public ServerSkirmishLeagueData() { }

    public ServerSkirmishLeagueData(SkirmishLeagueTemplate league)
    {
        templateId = league.id;
        // A toRating of 0 marks a league without an upper bound, so ratings are drawn from the
        // 100000 above fromRating.
        var top = league.toRating == 0 ? league.fromRating + 100000 : league.toRating;
        users = [.. Enumerable.Range(0, ENEMIES_IN_LEAGUE).Select(_ => new ServerLeagueUser
        {
            name = "Player" + Utils.Random(100, 10000),
            rating = Utils.Random(league.fromRating, top),
        })];
    }
}
