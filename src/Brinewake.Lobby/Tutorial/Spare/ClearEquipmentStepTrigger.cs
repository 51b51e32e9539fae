/*
 * Takes all equipment off the current ship when its step starts, then fires, if active.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class ClearEquipmentStepTrigger : BaseTutorialStepTrigger
{
    public override void OnStart()
    {
        if (!active) return;
        UserProfile.Instance.GetCurrentShip()!.ClearEquipment();
        Fire();
    }
}
