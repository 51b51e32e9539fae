/*
 * Fills the ranking each time the component is enabled. Fill first shows what the profile knows,
 * then waits for the sign-in and for the standing from the cloud, and finally replaces the rows.
 */
namespace Brinewake.Lobby.Factions;

/// <summary>The best players of the player's faction, and his own rank.</summary>
public sealed class FactionLeaderboard : Component
{
    CloudServicesManager cloud = null!;
    Routine? filling;

    public required SkirmishUserList list;
    public required SkirmishUserPanel globalRatingPlayerPosition;
    public required SceneObject loadingIndicator, headerObject;
    public required LocalizationKey headerLabel;

    void Construct(CloudServicesManager cloud) => this.cloud = cloud;

    protected override void OnEnabled() => SetupLeaderboard();

    public void SetupLeaderboard()
    {
        // Stops an unfinished run, so that two of them cannot write to the same list.
        filling?.Stop();
        filling = Run(Fill());
    }

    IEnumerator<Wait> Fill()
    {
        var own = UserProfile.Instance.factionData;
        // Local points with rank 0 stand in until the cloud answers, and remain if it returns no
        // entry for the player.
        globalRatingPlayerPosition.Init(0, UserProfile.Instance.name, own?.points ?? 0, true);
        (loadingIndicator.Active, headerObject.Active) = (true, false);
        // Covers missing faction data as well as a null or empty id; the header then stays hidden.
        if (own is not { factionId.Length: > 0 }) yield break;
        headerLabel.SetTextId("leaderboard_header_" + own.factionId);
        headerObject.Active = true;
        yield return Wait.Until(() => cloud.SignedInTask.IsCompleted);
        var standing = cloud.GetStanding(FactionsList.Get(own.factionId).leaderboardName, own.points,
            GameParameters.skirmishLeaderboardGlobalListSize);
        // Waiting here lets Result be read below without blocking the frame.
        yield return Wait.Until(() => standing.IsCompleted);
        var (best, player) = standing.Result;
        if (player != null) globalRatingPlayerPosition.Init(player.Rank, UserProfile.Instance.name, (int)player.Score, true);
        list.Clear();
        // A missing list is treated as empty. The player's own row is marked by comparing ids.
        foreach (var entry in best ?? []) list.Add(entry, entry.PlayerId == player?.PlayerId);
        loadingIndicator.Active = false;
    }
}
