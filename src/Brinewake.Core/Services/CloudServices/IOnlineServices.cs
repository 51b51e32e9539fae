/*
 * Initialize comes first, then a sign-in, and then names, scores and settings can be exchanged.
 * The outcome of a sign-in and fetched settings are also announced by events, so callers subscribe
 * before they make the call.
 */
namespace Brinewake.Core.Services.CloudServices;

/// <summary>Accounts, leaderboards and settings that an external service provides. Each task completes in a later frame.</summary>
public interface IOnlineServices
{
    Task Initialize(string environment);

    bool IsSignedIn { get; }
    event Action? SignedIn;
    event Action<Exception>? SignInFailed;
    Task SignInAnonymously();
    Task SignInWithGamesPlatform(string serverAuthCode);
    Task UpdatePlayerName(string name);

    Task AddPlayerScore(string leaderboardId, double score);
    /// <summary>
    /// Callers must expect null here, as from the other two queries.
    /// </summary>
    Task<IReadOnlyList<LeaderboardEntry>?> GetScores(string leaderboardId, int limit);
    Task<IReadOnlyList<LeaderboardEntry>?> GetTierScores(string leaderboardId, string tierId, int limit);
    Task<LeaderboardEntry?> GetOwnEntry(string leaderboardId);

    bool IsInternetReachable { get; }
    event Action<ConfigResponse>? ConfigFetched;
    Task FetchConfig();
}
