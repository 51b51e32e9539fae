namespace Brinewake.Platform;

/// <summary>Services of the platform that need a signed-in player. Here nobody has to wait for them: the boards are kept by the game, which also sends the rivals.</summary>
public sealed class CloudServicesManager
{
    const string Player = "player";
    const int RivalsCount = 120, FirstNames = 20, BestScore = 4800, Spread = 37;

    readonly Dictionary<string, double> ownScores = [];

    public bool IsSignedIn => true;
    public Task SignedInTask => Task.CompletedTask;

    public Task SubmitScore(string leaderboardId, double score)
    {
        ownScores[leaderboardId] = score;
        return Task.CompletedTask;
    }

    public Task<IReadOnlyList<LeaderboardEntry>?> GetScores(string leaderboardId, int limit) => Answer(Ranked(leaderboardId, WorldRivals()), limit);

    /// <summary>The rivals of a league are those whom the results of a battle show too.</summary>
    public Task<IReadOnlyList<LeaderboardEntry>?> GetTierScores(string leaderboardId, string tierId, int limit) => Answer(Ranked(leaderboardId, LeagueRivals(tierId)), limit);

    public Task<LeaderboardEntry?> GetOwnEntry(string leaderboardId) =>
        Task.FromResult(Ranked(leaderboardId, WorldRivals()).Find(entry => entry.PlayerId == Player));

    static Task<IReadOnlyList<LeaderboardEntry>?> Answer(List<LeaderboardEntry> all, int limit) => Task.FromResult<IReadOnlyList<LeaderboardEntry>?>([.. all.Take(limit)]);

    List<LeaderboardEntry> Ranked(string leaderboardId, IEnumerable<LeaderboardEntry> rivals)
    {
        if (ownScores.TryGetValue(leaderboardId, out var own)) rivals = rivals.Prepend(new(Player, UserProfile.Instance.name, 0, own));
        return [.. rivals.OrderByDescending(entry => entry.Score).Select((entry, rank) => entry with { Rank = rank })];
    }

    static IEnumerable<LeaderboardEntry> LeagueRivals(string tierId) => UserProfile.SkirmishLeagueData is { } league && league.templateId == tierId
        ? league.users.Select((user, index) => new LeaderboardEntry("league" + index, user.name, 0, user.rating))
        : [];

    /// <summary>The same captains every day, so a place won is a place won.</summary>
    static IEnumerable<LeaderboardEntry> WorldRivals() => Enumerable.Range(0, RivalsCount).Select(index => new LeaderboardEntry("world" + index, RivalName(index), 0, BestScore - index * Spread - index % 7));
    static string RivalName(int index) => $"{Localization.Instance.Get($"enemy_nickname_{index * 7 % FirstNames}")} {Localization.Instance.Get($"enemy_name_{(index * 3 + index / FirstNames) % FirstNames}")}";
}
