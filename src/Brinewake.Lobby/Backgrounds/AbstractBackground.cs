namespace Brinewake.Lobby.Backgrounds;

/// <summary>
/// The root component of a 3D scene behind the lobby's screens (content/scenes/NAME_Scene.xml, NAME from <see cref="LobbyBackground"/>). The screen
/// that loads the scene calls <see cref="Init"/>.
/// </summary>
public abstract class AbstractBackground : TutorialObjectsOwner
{
    public bool Preloaded { get; set; }

    protected override void OnCreated()
    {
        this.Listen(GlobalEvents.BackgroundCameraActivate, OnCameraActivate);
        this.Listen(GlobalEvents.BackgroundCameraDeactivate, OnCameraDeactivate);
    }

    /// <summary>The scene is deactivated while a frozen picture covers it.</summary>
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

    /// <summary>The direction along which a camera keeps its distance.</summary>
    protected static Vector3 Direction(SceneObject from, SceneObject to) => Numbers.Unit(to.Position - from.Position);
}
