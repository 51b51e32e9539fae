namespace Brinewake.Lobby.Skirmish;

/// <summary>The table of the player's league. If it could not be loaded, it is requested again the next time it is shown.</summary>
public sealed class SkirmishCurrentLeaguePanel : Component
{
    CloudServicesManager cloud = null!;

    public required SkirmishUserList list;
    public required SceneObject loadingIndicator;

    public bool isSettedUp { get; private set; }

    void Construct(CloudServicesManager cloud) => this.cloud = cloud;

    protected override void OnEnabled() { if (!isSettedUp) Run(Setup()); }

    public void Renew() => isSettedUp = false;

    IEnumerator<Wait> Setup()
    {
        loadingIndicator.Active = true;
        list.Clear();
        var rating = UserProfile.Instance.skirmishRating;
        yield return Wait.Until(() => cloud.SignedInTask.IsCompleted
            && SkirmishLeagueTemplateList.Contains(UserProfile.SkirmishLeagueData?.templateId ?? ""));
        var league = SkirmishLeagueTemplateList.Get(UserProfile.SkirmishLeagueData!.templateId);
        var submission = cloud.SubmitScore(league.leaderboardId, rating);
        yield return Wait.Until(() => submission.IsCompleted);
        var (scores, own) = (cloud.GetTierScores(league.leaderboardId, league.id, GameParameters.skirmishLeaderboardLeagueListSize),
            cloud.GetOwnEntry(league.leaderboardId));
        yield return Wait.Until(() => scores.IsCompleted && own.IsCompleted);
        if (!scores.IsCompletedSuccessfully || !own.IsCompletedSuccessfully || scores.Result == null || own.Result == null) yield break;
        Show(scores.Result, own.Result.PlayerId);
    }

    void Show(IReadOnlyList<LeaderboardEntry> scores, string playerId)
    {
        SkirmishUserPanel? player = null;
        foreach (var entry in scores)
        {
            list.Add(entry, entry.PlayerId == playerId);
            if (entry.PlayerId == playerId) player = list.createdPanels[^1];
        }
        player ??= list.Add(scores.Count, UserProfile.Instance.name, UserProfile.Instance.skirmishRating, true);
        loadingIndicator.Active = false;
        list.Centre(player);
        isSettedUp = true;
    }
}
