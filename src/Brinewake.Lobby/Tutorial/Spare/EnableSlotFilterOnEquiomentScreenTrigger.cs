/*
 * Sends the chosen filter as the new equipment layer when the step starts, then ends the step at
 * once.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class EnableSlotFilterOnEquiomentScreenTrigger : BaseTutorialStepTrigger
{
    public enum Filter { All = -1, Crew = 0, Weapon = 1 }

    public Filter filter;

    public override void OnStart()
    {
        if (!active) return;
        LobbyEventManager.SendEvent(LobbyEvents.EquipLayerChanged, (int)filter);
        Fire();
    }
}
