/*
 * Loads a screen by its asset name, "Screen_" plus the written name of the enum member, so the two
 * must match.
 */
namespace Brinewake.Core.Loading;

public sealed class ScreensFactory : AbstractTemplatesFactory<AbstractLobbyScreen>
{
    public void GetScreenAsync(LobbyScreen screen, Action<Template<AbstractLobbyScreen>> onScreenLoad, Action? onError = null) =>
        GetOriginalAssetAsync("Screen_" + Utils.WriteEnum(screen), onScreenLoad, onError);
}
