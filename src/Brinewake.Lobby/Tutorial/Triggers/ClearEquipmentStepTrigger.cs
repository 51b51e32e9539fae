/*
 * Clears the current ship's equipment when an armed step starts, then ends the step at once.
 */
namespace Brinewake.Lobby.Tutorial.Triggers;

public sealed class ClearEquipmentStepTrigger : BaseTutorialStepTrigger
{
    public override void OnStart()
    {
        if (!active) return;
        UserProfile.Instance.GetCurrentShip()!.ClearEquipment();
        Fire();
    }
}
