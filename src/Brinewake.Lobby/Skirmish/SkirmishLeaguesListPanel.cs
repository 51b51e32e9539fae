/*
 * Builds the rows anew at each enabling, so that they match the profile, and then scrolls to the
 * player's league. Setup remembers the row of that league while it copies the template for each
 * one.
 */
namespace Brinewake.Lobby.Skirmish;

/// <summary>The list of all leagues, with the highest at the top.</summary>
public sealed class SkirmishLeaguesListPanel : Component
{
    public required Scroll viewportRectTransform;
    public required SceneObject leagueRewardsContainer;
    public required Template<SkirmishLeagueRewardPanel> leagueRewardPanelTemplate;

    protected override void OnEnabled() => Run(Setup());

    IEnumerator<Wait> Setup()
    {
        leagueRewardsContainer.DestroyChildren();
        SkirmishLeagueRewardPanel? current = null;
        foreach (var league in SkirmishLeagueTemplateList.Iterator.Reverse())
        {
            var row = leagueRewardPanelTemplate.Copy(leagueRewardsContainer);
            var isCurrent = league.id == UserProfile.SkirmishLeagueData?.templateId;
            if (isCurrent) current = row;
            row.Init(league, isCurrent, UserProfile.SkirmishLeaguesCompleted.Contains(league.id));
        }
        // The rows have only just been created, so the scroll waits a frame before it relies on
        // their positions.
        yield return Wait.Frame;
        MoveScrollToCenterPanel(current);
    }

    public void MoveScrollToCenterPanel(SkirmishLeagueRewardPanel? league)
    {
        // Null if the player has no league or it is not in the list; the scroll then stays where
        // it is.
        if (league != null) viewportRectTransform.Reveal(league.Object.Rect!);
    }
}
