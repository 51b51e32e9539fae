namespace Brinewake.Lobby.Screens;

public sealed class ScreensFactory : AbstractTemplatesFactory<AbstractLobbyScreen>
{
    public void GetScreenAsync(LobbyScreen screen, Action<Template<AbstractLobbyScreen>> onScreenLoad, Action? onError = null) =>
        GetOriginalAssetAsync(IdOf(screen), onScreenLoad, onError);

    /// <summary>Whether the current edition of the game has this screen.</summary>
    public bool Has(LobbyScreen screen) => Has(IdOf(screen));

    static string IdOf(LobbyScreen screen) => "Screen_" + Utils.WriteEnum(screen);
}
