/*
 * Fills the bubble with the clicked chest's name and reward and moves it to that chest.
 */
namespace Brinewake.Lobby.Missions;

/// <summary>Shows a chest's contents below it, away from the counters.</summary>
public sealed class DailyTasksMilestoneHintPanel : Bubble
{
    public required Text milestoneNameLabel;
    public required RewardPanel rewardPanel;

    public void Show(DailyTasksMilestoneButton milestone)
    {
        // If Toggle returns false, the contents and place stay as they are.
        if (!Toggle(milestone.Object)) return;
        milestoneNameLabel.Show(milestone.MilestoneLabel);
        rewardPanel.SetupReward(DailyTasksMilestoneTemplateList.Get(milestone.Data.TemplateId).RewardTag);
        var corners = milestone.Rect.Corners;
        // The middle of the chest's lower edge, converted to the parent's space for the offset.
        var place = Object.Parent!.ToLocal((corners.BottomLeft + corners.BottomRight) / 2);
        Rect.Offset = new(place.X, place.Y);
    }
}
