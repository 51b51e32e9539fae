namespace Brinewake.Lobby.Tutorial.Explanations;

/// <summary>True if the current edition has the dialog or screen that the hint points to.</summary>
public sealed class DestinationExistsCondition : Component, IRunCondition
{
    public Dialog dialog;
    public LobbyScreen screen;

    public bool Check() =>
        (dialog == Dialog.None || ResourcesManager.DialogFactory.Has(dialog))
        && (screen == LobbyScreen.None || ResourcesManager.ScreensFactory.Has(screen));
}
