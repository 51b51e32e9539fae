/*
 * Builds the reward cards in Init but keeps them hidden until ShowRoad can scroll to the player's
 * rating. OnFrame compares that rating with shownRating and animates the difference when points
 * arrive.
 */
namespace Brinewake.Lobby.Armada;

/// <summary>The rewards along the armada rating.</summary>
public sealed class ArmadaTrophyRoadDialog : WindowDialog
{
    int shownRating;

    public required CommonTrophyRoad rewardsContainer;

    static int Rating => UserProfile.Instance.armada.rating;

    public override void Init(object? obj, Action onInitComplete)
    {
        shownRating = Rating;
        rewardsContainer.Init(shownRating, ArmadaRewardsList.Instance.GenerateTrophyRoadData(), RewardItemType.ArmadaRating);
        rewardsContainer.EnableContainer(false);
        base.Init(obj, onInitComplete);
    }

    public override void Activate()
    {
        base.Activate();
        // Init used the rating of its own moment; the cards are brought up to date before they
        // appear.
        rewardsContainer.UpdateCardsState(Rating);
        Run(ShowRoad());
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.ShowExperiencePanel(false);
    }

    /// <summary>Rating points from the last armada may still be on their way.</summary>
    protected override void OnFrame(float seconds)
    {
        if (shownRating == Rating) return;
        rewardsContainer.Animate(shownRating, Rating);
        // Set after Animate has received the old value, so that a change plays once: after 120 to
        // 150, the next frame compares 150 with 150 and returns.
        shownRating = Rating;
        rewardsContainer.UpdateCardsState(shownRating);
    }

    /// <summary>The cards have no positions before the next frame.</summary>
    IEnumerator<Wait> ShowRoad()
    {
        yield return Wait.Frame;
        rewardsContainer.EnableContainer(true);
        rewardsContainer.SnapToCurrentRating(Rating);
    }
}
