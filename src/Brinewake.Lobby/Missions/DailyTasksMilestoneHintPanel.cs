namespace Brinewake.Lobby.Missions;

/// <summary>Tells what a chest holds, above it, until the player presses anywhere or goes on by keys.</summary>
public sealed class DailyTasksMilestoneHintPanel : Component
{
    bool isNew;
    IFocus? opener;

    public required Text milestoneNameLabel;
    public required RewardPanel rewardPanel;

    public void Show(DailyTasksMilestoneButton milestone)
    {
        milestoneNameLabel.Show(milestone.MilestoneLabel);
        Object.Active = isNew = true;
        opener = World.Ui.Focus;
        rewardPanel.SetupReward(DailyTasksMilestoneTemplateList.Get(milestone.Data.TemplateId).RewardTag);
        var corners = milestone.Rect.Corners;
        var place = Object.Parent!.ToLocal((corners.TopLeft + corners.TopRight) / 2);
        Rect.Offset = new(place.X, place.Y);
    }

    protected override void OnFrame(float seconds)
    {
        // The press that has opened it may be of this frame.
        if (!isNew && (World.Ui.PressedThisFrame || World.Ui.Focus != opener)) Object.Active = false;
        isNew = false;
    }
}
