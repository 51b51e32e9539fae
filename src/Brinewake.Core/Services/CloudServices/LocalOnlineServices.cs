/*
 * Answers every request through Outside.Current, so callers wait as they would for a real service.
 * Scores sent by the player are kept in memory by leaderboard. A query gathers rivals from a
 * faction, a league or all leagues, and Ranked then adds the player's own score, sorts the entries
 * and numbers them.
 */
namespace Brinewake.Core.Services.CloudServices;

/// <summary>
/// Leaderboards kept by the game itself, filled with the captains whom the player also meets in battle. It has no settings to offer.
/// </summary>
public sealed class LocalOnlineServices : IOnlineServices
{
    const string Player = "player";

    /// <summary>
    /// The last score sent replaces the earlier one, even if it is lower.
    /// </summary>
    readonly Dictionary<string, double> ownScores = [];

    public bool IsSignedIn { get; private set; }
    public event Action? SignedIn;
    public event Action<Exception>? SignInFailed;
    public event Action<ConfigResponse>? ConfigFetched;

    static Task Done() => Outside.Current.Ask(() => true);

    public Task Initialize(string environment) => Done();
    public Task SignInAnonymously() => SignIn();
    public Task SignInWithGamesPlatform(string serverAuthCode) => SignIn();
    public Task UpdatePlayerName(string name) => Done();

    /// <summary>
    /// A failure is both announced by the event and thrown again, so that the awaiting caller
    /// learns of it too. On success IsSignedIn is set before the event, so handlers already see it.
    /// </summary>
    async Task SignIn()
    {
        try { await Done(); }
        catch (IOException fault)
        {
            SignInFailed?.Invoke(fault);
            throw;
        }
        IsSignedIn = true;
        SignedIn?.Invoke();
    }

    public bool IsInternetReachable => true;

    public async Task FetchConfig()
    {
        await Done();
        // Only the origin is reported, since there are no values to deliver.
        ConfigFetched?.Invoke(new(ConfigOrigin.Cached, ConfigStatus.Success));
    }

    // ---- leaderboards

    public Task AddPlayerScore(string leaderboardId, double score) => Outside.Current.Ask(() => ownScores[leaderboardId] = score);
    public Task<IReadOnlyList<LeaderboardEntry>?> GetScores(string leaderboardId, int limit) =>
        Answer(() => Ranked(leaderboardId, RivalsOn(leaderboardId)), limit);

    /// <summary>The rivals of a league are the same ones that are shown after a battle.</summary>
    public Task<IReadOnlyList<LeaderboardEntry>?> GetTierScores(string leaderboardId, string tierId, int limit) =>
        Answer(() => Ranked(leaderboardId, LeagueRivals(tierId)), limit);

    /// <summary>
    /// Searches the whole ranking, not just the best entries, so the rank is right however low it
    /// is. Null if no score was sent for this leaderboard.
    /// </summary>
    public Task<LeaderboardEntry?> GetOwnEntry(string leaderboardId) =>
        Outside.Current.Ask(() => Ranked(leaderboardId, RivalsOn(leaderboardId)).Find(entry => entry.PlayerId == Player));

    static Task<IReadOnlyList<LeaderboardEntry>?> Answer(Func<List<LeaderboardEntry>> all, int limit) =>
        Outside.Current.Ask<IReadOnlyList<LeaderboardEntry>?>(() => [.. all().Take(limit)]);

    List<LeaderboardEntry> Ranked(string leaderboardId, IEnumerable<LeaderboardEntry> rivals)
    {
        // The player may have left since he asked.
        if (UserProfile.Instance is { } player && ownScores.TryGetValue(leaderboardId, out var own))
            rivals = rivals.Prepend(new(Player, player.name, 0, own));
        // Ranks are assigned after sorting: with rivals at 1500 and 900, a player with 1200 gets
        // rank 1. The sort is stable and the player comes first in the input, so he is placed
        // ahead of rivals with an equal score.
        return [.. rivals.OrderByDescending(entry => entry.Score).Select((entry, rank) => entry with { Rank = rank })];
    }

    /// <summary>
    /// A leaderboard that belongs to no faction shows the captains of all leagues.
    /// </summary>
    static IEnumerable<LeaderboardEntry> RivalsOn(string leaderboardId) =>
        FactionsList.FirstFiltered(faction => faction.leaderboardName == leaderboardId) is { } faction
            ? FactionRivals.Of(faction, WorldRivals()) : WorldRivals();

    /// <summary>
    /// An unknown league has no rivals, which leaves at most the player in the ranking.
    /// </summary>
    static IEnumerable<LeaderboardEntry> LeagueRivals(string tierId) =>
        SkirmishLeagueTemplateList.TryGetValue(tierId, out var league) ? LeagueRivals(league) : [];

    /// <summary>Captains of other leagues have the ratings with which the player will find them there.</summary>
    static IEnumerable<LeaderboardEntry> LeagueRivals(SkirmishLeagueTemplate league)
    {
        var table = UserProfile.SkirmishLeagueData is { } own && own.templateId == league.id
            ? own : ServerDataConverter.ConvertSkirmishLeagueData(new(league))!;
        // The id joins league and place, so "gold" and 3 give "gold3". Rank 0 is provisional, as
        // Ranked sets the real one.
        return table.users.Select((user, place) => new LeaderboardEntry(league.id + place, user.name, 0, user.rating));
    }

    static IEnumerable<LeaderboardEntry> WorldRivals() => SkirmishLeagueTemplateList.Iterator.SelectMany(LeagueRivals);
}
