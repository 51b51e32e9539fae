/*
 * Holds when the tutorial controller finds the object and it is in use.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class ObjectIsActiveInScene : Component, IRunCondition
{
    public string objectId = "";

    public bool Check() => TutorialController.Instance.GetInvolvedObject(objectId) is { InUse: true };
}
