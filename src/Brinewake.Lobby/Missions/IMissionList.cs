namespace Brinewake.Lobby.Missions;

/// <summary>One page of the missions dialog.</summary>
public interface IMissionList
{
    /// <param name="goTo">Leads to the place where a task is done.</param>
    void Activate(Action<MissionTargetScreen, Dialog> goTo);
    void Deactivate();
}
