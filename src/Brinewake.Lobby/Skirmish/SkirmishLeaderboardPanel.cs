/*
 * Loads the global ranking into the list and the player's own entry into a separate row. Setup
 * waits for the sign-in, then for the standing, and only then fills both. OnEnabled skips it while
 * isSettedUp is true, and Renew makes the next enabling load again.
 */
namespace Brinewake.Lobby.Skirmish;

/// <summary>The best players of all leagues, with the player's own place below.</summary>
public sealed class SkirmishLeaderboardPanel : Component
{
    const string LeaderboardId = "Global_Skirmish_Rating";

    CloudServicesManager cloud = null!;

    public required SkirmishUserList list;
    public required SkirmishUserPanel globalRatingPlayerPosition;
    public required SceneObject loadingIndicator;

    public bool isSettedUp { get; private set; }

    void Construct(CloudServicesManager cloud) => this.cloud = cloud;

    protected override void OnEnabled() { if (!isSettedUp) SetupLeaderboard(); }

    public void Renew() => isSettedUp = false;
    /// <summary>
    /// Loads whether or not isSettedUp is true; that check is made in OnEnabled.
    /// </summary>
    public void SetupLeaderboard() => Run(Setup());

    IEnumerator<Wait> Setup()
    {
        // Hidden until the load ends, so that the place from an earlier load is not shown beside
        // an empty list.
        globalRatingPlayerPosition.Object.Active = false;
        loadingIndicator.Active = true;
        list.Clear();
        yield return Wait.Until(() => cloud.SignedInTask.IsCompleted);
        var standing = cloud.GetStanding(LeaderboardId, UserProfile.Instance.skirmishRating, GameParameters.skirmishLeaderboardGlobalListSize);
        yield return Wait.Until(() => standing.IsCompleted);
        var (best, player) = standing.Result;
        if (player != null) globalRatingPlayerPosition.Init(player.Rank, UserProfile.Instance.name, (int)player.Score, true);
        foreach (var entry in best ?? []) list.Add(entry, entry.PlayerId == player?.PlayerId);
        globalRatingPlayerPosition.Object.Active = true;
        loadingIndicator.Active = false;
        isSettedUp = true;
    }
}
