namespace Brinewake.Lobby.Missions;

/// <summary>Shows a chest's contents above it, until the next click or change of focus.</summary>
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
        // Skips the frame of the click that opened it.
        if (!isNew && (World.Ui.PressedThisFrame || World.Ui.Focus != opener)) Object.Active = false;
        isNew = false;
    }
}
