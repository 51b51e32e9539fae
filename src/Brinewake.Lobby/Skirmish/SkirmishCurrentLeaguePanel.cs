/*
 * Fills the list with the cloud standings of the player's league and keeps them until Renew.
 * OnEnabled starts Setup, which waits for the sign-in and the league, requests the scores and
 * passes them to Show. Only Show sets isSettedUp.
 */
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

    /// <summary>
    /// Only clears the flag: the table is loaded at the next OnEnabled, not at once.
    /// </summary>
    public void Renew() => isSettedUp = false;

    IEnumerator<Wait> Setup()
    {
        loadingIndicator.Active = true;
        list.Clear();
        var rating = UserProfile.Instance.skirmishRating;
        yield return Wait.Until(() => cloud.SignedInTask.IsCompleted
            && SkirmishLeagueTemplateList.Contains(UserProfile.SkirmishLeagueData?.templateId ?? ""));
        var league = SkirmishLeagueTemplateList.Get(UserProfile.SkirmishLeagueData!.templateId);
        var standing = cloud.GetStanding(league.leaderboardId, rating, GameParameters.skirmishLeaderboardLeagueListSize, league.id);
        yield return Wait.Until(() => standing.IsCompleted);
        // Both the scores and the player's own entry are needed. Without either, the loading
        // indicator stays on and isSettedUp stays false.
        if (standing.Result is ({ } best, { } own)) Show(best, own.PlayerId);
    }

    void Show(IReadOnlyList<LeaderboardEntry> scores, string playerId)
    {
        SkirmishUserPanel? player = null;
        foreach (var entry in scores)
        {
            list.Add(entry, entry.PlayerId == playerId);
            if (entry.PlayerId == playerId) player = list.createdPanels[^1];
        }
        // The scores may not include the player. He then gets an extra row at the end, with the
        // rating from his profile: after 50 scores its place is given as 50.
        player ??= list.Add(scores.Count, UserProfile.Instance.name, UserProfile.Instance.skirmishRating, true);
        loadingIndicator.Active = false;
        list.Centre(player);
        isSettedUp = true;
    }
}
