namespace Brinewake.Lobby.Rewards.Flight;

/// <summary>A dialog with a counter of its own for the points of daily tasks.</summary>
public interface ITaskPointsCounter
{
    /// <summary>Missing while the dialog shows something else.</summary>
    TopDataPanel.ResourceContainer? DailyTaskPointsContainer { get; }
}
