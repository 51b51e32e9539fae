/*
 * Gathers the callbacks waiting for one scene until Open or Fail calls them; Scene stays null
 * until Open, which tells a caller whether it still has to wait.
 */
namespace Brinewake.Lobby.Backgrounds;

/// <summary>A background scene being loaded, with its callbacks.</summary>
sealed class BackgroundLoad
{
    Action<SceneObject>? opened;
    Action? failed;

    public SceneObject? Scene { get; private set; }

    public void Wait(Action<SceneObject> opened, Action? failed)
    {
        this.opened += opened;
        this.failed += failed;
    }

    public void Open(SceneObject scene)
    {
        Scene = scene;
        opened?.Invoke(scene);
    }

    public void Fail() => failed?.Invoke();
}
