namespace Brinewake.Lobby.Missions;

/// <summary>Today's points and the chests that they unlock.</summary>
public sealed class DailyTasksMilestonesPanel : Component
{
    readonly List<DailyTasksMilestoneButton> milestoneButtons = [];
    Tween? filling;
    int minPoints, maxPoints;

    public required Text currentPointsLabel;
    public required Bar pointsSlider;
    /// <summary>Contains the milestones along the bar.</summary>
    public required SceneObject buttonsContainer;
    public required Template<DailyTasksMilestoneButton> buttonTemplate;
    /// <summary>The milestone for completing all tasks, at the end of the bar.</summary>
    public required DailyTasksMilestoneButton finalMilestoneButton;
    public required DailyTasksMilestoneHintPanel hintPanel;
    /// <summary>Whether the bar starts at the first milestone instead of at 0 points.</summary>
    public bool ignorePointsBeforeFirstMilestone = true;
    /// <summary>Seconds to fill the whole bar.</summary>
    public float sliderFillSpeed = 0.5f;

    static bool HasFinal => GameParameters.IsDailyTasksMilestoneForAllTasksEnabled;

    public void Show(DailyTasksMilestoneData[] milestones)
    {
        Object.Active = GameParameters.IsDailyTasksMilestonesEnabled && milestones.Length > 0;
        if (!Object.Active) return;
        DailyTasksMilestoneData? final = HasFinal && milestones.Length > 1 ? milestones[^1] : null;
        var regular = final == null ? milestones : milestones[..^1];
        // With a single chest before the final one, the bar leads to the final one.
        maxPoints = (milestones.Length > 2 ? regular : milestones)[^1].PointsToEarn;
        minPoints = ignorePointsBeforeFirstMilestone ? regular[0].PointsToEarn : 0;
        finalMilestoneButton.Object.Active = final != null;
        if (final != null) finalMilestoneButton.Setup(final, isBigChest: false, Collect, hintPanel.Show);
        while (milestoneButtons.Count > regular.Length) Drop(milestoneButtons[^1]);
        while (milestoneButtons.Count < regular.Length) milestoneButtons.Add(buttonTemplate.Copy(buttonsContainer));
        for (var i = 0; i < regular.Length; i++)
        {
            var button = milestoneButtons[i];
            button.Setup(regular[i], isBigChest: i == regular.Length - 1, Collect, hintPanel.Show);
            (button.Rect.AnchorMin, button.Rect.AnchorMax) =
                (new(ShareOf(regular[i].PointsToEarn), 0.5f), new(ShareOf(regular[i].PointsToEarn), 0.5f));
        }
        ShowPoints(UserProfile.Instance.dailyTaskPoints);
    }

    void Drop(DailyTasksMilestoneButton button)
    {
        milestoneButtons.Remove(button);
        button.Object.Destroy();
    }

    float ShareOf(int points) => Math.Max(points - minPoints, 0) / (float)Math.Max(1, maxPoints - minPoints);

    void ShowPoints(int points)
    {
        currentPointsLabel.Value = $"{points}";
        filling?.Stop();
        var (from, to) = (pointsSlider.Value, Math.Min(1, ShareOf(points)));
        filling = Tween(from, to, MathF.Abs(to - from) * sliderFillSpeed, share => pointsSlider.Value = share);
    }

    /// <summary>The rules service makes the next milestone available, so the client does the same.</summary>
    void Collect(DailyTasksMilestoneData milestone)
    {
        if (Array.Find(UserProfile.DailyTasksMilestones, other => other.Id == milestone.Id + 1) is { } next) next.IsAvailable = true;
        if (this.Exists()) Show(UserProfile.DailyTasksMilestones);
        CollectableRewards.AnnounceToday();
    }
}
