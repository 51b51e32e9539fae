/*
 * Ends the step when a screen change leads to activeScreen. Other screens are ignored, and the
 * subscription ends with the match.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class ScreenOpennedTrigger : BaseTutorialStepTrigger
{
    public LobbyScreen activeScreen;

    public override void Init(Action onTrigger)
    {
        base.Init(onTrigger);
        Hear(LobbyEvents.ScreenChanged, OnScreenChanged);
    }

    void OnScreenChanged()
    {
        if (LobbyUI.Instance.CurrentScreen != activeScreen) return;
        Fire();
        Clear();
    }
}
