namespace Brinewake.Lobby.Tutorial.Triggers;

/// <summary>Fires on the next change of screen, whichever it is. For LobbyScreen.Briefing it opens the screen itself.</summary>
public sealed class OpenScreenStepTrigger : BaseTutorialStepTrigger
{
    public LobbyScreen screen;

    public override void Init(Action onTrigger)
    {
        base.Init(onTrigger);
        Hear(LobbyEvents.ScreenChanged, OnScreenChanged);
        if (screen == LobbyScreen.Briefing) LobbyUI.Instance.OpenFindEnemy();
    }

    void OnScreenChanged()
    {
        Fire();
        Clear();
    }
}
