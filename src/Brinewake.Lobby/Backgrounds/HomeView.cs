namespace Brinewake.Lobby.Backgrounds;

/// <summary>The player's ship in front of a coast, behind the home screen and the ship catalogue.</summary>
public sealed class HomeView : AbstractBackground
{
    HomeArmadaWindow? homeArmadaWindow;

    public required SceneObject shipContainer, cameraContainer, minDistancePosition, maxDistancePosition;
    public required Camera cam;
    /// <summary>Hidden while the armada map is shown.</summary>
    public SceneObject[] harbour = [];
    public Template<ArmadaSea>? armadaSeaPrefab;

    /// <summary>Created when the player first opens the armada map.</summary>
    public ArmadaSea? Armada { get; private set; }

    public SceneObject MinCameraPosition => minDistancePosition;
    public SceneObject MaxCameraPosition => maxDistancePosition;
    public SceneObject CameraContainer => cameraContainer;
    public Vector3 CameraDirection => Direction(minDistancePosition, maxDistancePosition);

    public void Setup(HomeArmadaWindow? homeArmadaWindow)
    {
        this.homeArmadaWindow = homeArmadaWindow;
        ShowArmada(false);
    }

    public void ShowArmada(bool value)
    {
        if (value) Armada ??= armadaSeaPrefab?.Copy(Object);
        if (Armada == null) return;
        Armada.Object.Active = value;
        foreach (var part in harbour) part.Active = !value;
        OnCameraActivate();
    }

    public override void Activate()
    {
        base.Activate();
        GlobalEventManager.SendEvent(GlobalEvents.CameraZoomConfigured, cam);
        OnCameraActivate();
    }

    /// <summary>While the armada map is shown, its own camera is used.</summary>
    public override void OnCameraActivate()
    {
        var isArmada = homeArmadaWindow is { isArmadaModeEnabled: true } && Armada != null;
        cameraContainer.Active = !isArmada;
        Armada?.view.Object.Active = isArmada;
    }

    public override void OnCameraDeactivate()
    {
        cameraContainer.Active = false;
        Armada?.view.Object.Active = false;
    }
}
