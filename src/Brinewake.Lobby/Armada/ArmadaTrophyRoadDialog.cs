namespace Brinewake.Lobby.Armada;

/// <summary>What armadas bring along the way up.</summary>
public sealed class ArmadaTrophyRoadDialog : AbstractDialog
{
    int shownRating;

    public required CommonTrophyRoad rewardsContainer;

    public override string OpenSound => "window_open";
    public override string CloseSound => "window_close";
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
        rewardsContainer.UpdateCardsState(Rating);
        Run(ShowRoad());
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.ShowExperiencePanel(false);
    }

    /// <summary>What the last armada has won may still be on its way.</summary>
    protected override void OnFrame(float seconds)
    {
        if (shownRating == Rating) return;
        rewardsContainer.Animate(shownRating, Rating);
        shownRating = Rating;
        rewardsContainer.UpdateCardsState(shownRating);
    }

    /// <summary>Its cards have no places before.</summary>
    IEnumerator<Wait> ShowRoad()
    {
        yield return Wait.Frame;
        rewardsContainer.EnableContainer(true);
        rewardsContainer.SnapToCurrentRating(Rating);
    }
}
