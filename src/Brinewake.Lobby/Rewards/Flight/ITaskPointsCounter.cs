namespace Brinewake.Lobby.Rewards.Flight;

/// <summary>A dialog with its own counter for daily task points.</summary>
public interface ITaskPointsCounter
{
    /// <summary>Null while the dialog shows something else.</summary>
    TopDataPanel.ResourceContainer? DailyTaskPointsContainer { get; }
}
