namespace Brinewake.Lobby.Tutorial.Explanations;

/// <summary>Nobody is sent where there is nothing yet.</summary>
public sealed class DestinationExistsCondition : Component, IRunCondition
{
    public Dialog dialog;
    public LobbyScreen screen;

    public bool Check() =>
        (dialog == Dialog.None || ResourcesManager.DialogFactory.Has(dialog))
        && (screen == LobbyScreen.None || ResourcesManager.ScreensFactory.Has(screen));
}
