/*
 * Passes while the tutorial controller reports that the tutorial is paused.
 */
namespace Brinewake.Lobby.Tutorial.Explanations;

public sealed class TutorialOnPauseCondition : Component, IRunCondition
{
    public bool Check() => TutorialController.Instance.IsTutorialOnPause;
}
