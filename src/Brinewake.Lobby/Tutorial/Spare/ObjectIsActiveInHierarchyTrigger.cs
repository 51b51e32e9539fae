/*
 * Checks on every frame and fires when the assigned object is in use; without an object it never
 * fires.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class ObjectIsActiveInHierarchyTrigger : BaseTutorialStepTrigger
{
    public SceneObject? objectToCheck;

    protected override void OnFrame(float seconds)
    {
        if (active && objectToCheck is { InUse: true }) Fire();
    }
}
