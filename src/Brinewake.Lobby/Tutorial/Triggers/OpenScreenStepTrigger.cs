namespace Brinewake.Lobby.Tutorial.Triggers;

/// <summary>The first change of the lobby's screen, whichever comes. Only the one that leads to a rival opens by itself.</summary>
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
