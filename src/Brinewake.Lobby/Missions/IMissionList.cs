namespace Brinewake.Lobby.Missions;

/// <summary>One tab of the missions dialog.</summary>
public interface IMissionList
{
    /// <param name="goTo">Opens the place where a task is done.</param>
    void Activate(Action<MissionTargetScreen, Dialog> goTo);
    void Deactivate();
}
