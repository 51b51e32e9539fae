namespace Brinewake.Lobby.Backgrounds;

/// <summary>
/// What stands on the root of a place behind the lobby's screens (content/scenes/NAME_Scene.xml, NAME from <see cref="LobbyBackground"/>).
/// The screen that loads the place finds it there and calls <see cref="Init"/>.
/// </summary>
public abstract class AbstractBackground : TutorialObjectsOwner
{
    public bool Preloaded { get; set; }

    protected override void OnCreated()
    {
        this.Listen(GlobalEvents.BackgroundCameraActivate, OnCameraActivate);
        this.Listen(GlobalEvents.BackgroundCameraDeactivate, OnCameraDeactivate);
    }

    /// <summary>The scene rests while a frozen picture hides it.</summary>
    public virtual void OnCameraActivate() { }
    public virtual void OnCameraDeactivate() { }

    public virtual void Init() => CopyTutorialObjectsToContainer();
    public virtual void Activate() => Object.Active = true;
    public virtual void Disable() => Object.Active = false;

    public virtual void Destroy()
    {
        if (Preloaded)
        {
            Disable();
            return;
        }
        RemoveTutorialObjectsFromContainer();
        Object.Destroy();
    }

    /// <summary>The way along which a camera keeps its distance.</summary>
    protected static Vector3 Direction(SceneObject from, SceneObject to) => Numbers.Unit(to.Position - from.Position);
}
