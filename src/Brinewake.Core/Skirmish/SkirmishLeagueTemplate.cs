namespace Brinewake.Core.Skirmish;

public sealed class SkirmishLeagueTemplate : AbstractTemplate
{
    [Needed("from_rating")] public int fromRating;
    [Column("to_rating")] public int toRating;
    [Needed("leaderboard_id")] public string leaderboardId = "";
    /// <summary>Whether players meet opponents made to match them (<see cref="LastLeagueOpponent" />) and not captains from the pool.</summary>
    [Column("even_matches")] public bool hasEvenMatches;

    /// <summary>Upper limit for the ratings of rivals, also in a league without an upper end.</summary>
    public int BestRating => toRating == 0 ? fromRating + 100000 : toRating;
    public string rewardTag => "league_" + id + "_reward";
    public string GetNameLocalizationKey() => "skirmish_league_name_" + id;
}
