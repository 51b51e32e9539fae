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
        filling?.Stop();
        filling = Run(Fill());
    }

    IEnumerator<Wait> Fill()
    {
        var own = UserProfile.Instance.factionData;
        globalRatingPlayerPosition.Init(0, UserProfile.Instance.name, own?.points ?? 0, true);
        (loadingIndicator.Active, headerObject.Active) = (true, false);
        if (own is not { factionId.Length: > 0 }) yield break;
        headerLabel.SetTextId("leaderboard_header_" + own.factionId);
        headerObject.Active = true;
        var board = FactionsList.Get(own.factionId).leaderboardName;
        yield return Wait.Until(() => cloud.SignedInTask.IsCompleted);
        var submission = cloud.SubmitScore(board, own.points);
        yield return Wait.Until(() => submission.IsCompleted);
        var (scores, entry) = (cloud.GetScores(board, GameParameters.skirmishLeaderboardGlobalListSize), cloud.GetOwnEntry(board));
        yield return Wait.Until(() => scores.IsCompleted && entry.IsCompleted);
        var player = entry.IsCompletedSuccessfully ? entry.Result : null;
        if (player != null) globalRatingPlayerPosition.Init(player.Rank, UserProfile.Instance.name, (int)player.Score, true);
        list.Clear();
        if (scores.IsCompletedSuccessfully) foreach (var one in scores.Result ?? []) list.Add(one, one.PlayerId == player?.PlayerId);
        loadingIndicator.Active = false;
    }
}
