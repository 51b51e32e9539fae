namespace Brinewake.Lobby.Backgrounds;

/// <summary>A deck seen from above, with the grid that lies on it.</summary>
public sealed class EquipmentView : AbstractBackground
{
    /// <summary>The panel at the side takes a part of the picture; the ship fits into the rest.</summary>
    const float PanelRoom = 1.12f;

    float initialLightIntensity;
    ShipObject? ship;

    public required SceneObject shipContainer, cameraContainer, gridContainer, gridCanvas;
    public required EquipmentGrid grid;
    public required Camera cam;
    public required CameraManualControl cameraControl;
    public required Light environmentLight;
    /// <summary>The light while the player fills one layer of the deck.</summary>
    public float equipFadeIntensity = 0.6f;

    public SceneObject GridContainer => gridContainer;
    public SceneObject GridCanvas => gridCanvas;
    public EquipmentGrid Grid => grid;
    public SceneObject GetShipContainer => shipContainer;
    public SceneObject GetCameraContainer => cameraContainer;
    public Camera GetCamera => cam;

    protected override void OnCreated()
    {
        base.OnCreated();
        initialLightIntensity = environmentLight.Intensity;
        this.Listen(LobbyEvents.EquipLayerChanged, EquipLayerChanged);
    }

    void EquipLayerChanged(object? layer) => environmentLight.Intensity = layer is < 0 ? initialLightIntensity : equipFadeIntensity;

    /// <summary>Lays the cells on the ship, which is in the container by now.</summary>
    public void PutOnDeck(ShipObject shown, ICollection<int>? upgrades)
    {
        ship = shown;
        shown.SmoothTeleportLocal(new(0, shown.Object.Position.Y, 0));
        shown.ShipRenderer.HideRig();
        grid.Init(shown.Ship.Data.template.gridSize, shown.Ship.Slots, upgrades, !shown.Ship.IsEnemy, shown.EquipmentGrid.CellSize);
        FollowShip();
    }

    public void ShowFrom(ShipObject shown, Rect moveZone, bool canMove)
    {
        cameraControl.Init(moveZone);
        cameraControl.moveRect.Width = 2 * shown.EquipCameraSize;
        cameraControl.SetMaxZoom(shown.PurchaseCameraSize * PanelRoom);
        cameraControl.SetZoom(shown.EquipCameraSize * PanelRoom);
        cameraControl.ResetPosition();
        if (canMove) cameraControl.EnableAllControls();
        else cameraControl.DisableAllControls();
        GlobalEventManager.SendEvent(GlobalEvents.CameraZoomConfigured, cameraControl.Camera);
    }

    protected override void OnFrame(float seconds) => FollowShip();

    /// <summary>The cells float with the ship.</summary>
    void FollowShip()
    {
        if (!ship.Exists()) return;
        gridContainer.WorldPosition = ship.EquipmentGrid.Object.WorldPosition + new Vector3(0, 0.05f, 0);
        gridContainer.WorldRotation = ship.rotationObject.WorldRotation;
    }

    public override void OnCameraActivate() => cameraContainer.Active = true;
    public override void OnCameraDeactivate() => cameraContainer.Active = false;
}
