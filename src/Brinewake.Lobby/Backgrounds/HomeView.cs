namespace Brinewake.Lobby.Backgrounds;

/// <summary>The player's ship afloat before a coast: behind the home screen and the ship catalogue.</summary>
public sealed class HomeView : AbstractBackground
{
    HomeArmadaWindow? homeArmadaWindow;

    public required SceneObject shipContainer, cameraContainer, minDistancePosition, maxDistancePosition;
    public required Camera cam;

    public SceneObject MinCameraPosition => minDistancePosition;
    public SceneObject MaxCameraPosition => maxDistancePosition;
    public SceneObject CameraContainer => cameraContainer;
    public Vector3 CameraDirection => Direction(minDistancePosition, maxDistancePosition);

    public void Setup(HomeArmadaWindow? homeArmadaWindow) => this.homeArmadaWindow = homeArmadaWindow;

    public override void Activate()
    {
        base.Activate();
        GlobalEventManager.SendEvent(GlobalEvents.CameraZoomConfigured, cam);
        OnCameraActivate();
    }

    /// <summary>While the armada's map is open, the view is the map's.</summary>
    public override void OnCameraActivate()
    {
        if (homeArmadaWindow is not { isArmadaModeEnabled: true }) cameraContainer.Active = true;
    }

    public override void OnCameraDeactivate() => cameraContainer.Active = false;
}
