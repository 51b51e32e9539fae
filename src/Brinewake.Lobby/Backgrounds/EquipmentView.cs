namespace Brinewake.Lobby.Backgrounds;

/// <summary>A deck seen from above, with its grid.</summary>
public sealed class EquipmentView : AbstractBackground
{
    /// <summary>Makes the ship fit into the part of the screen that the side panel leaves free.</summary>
    const float PanelRoom = 1.12f;

    float initialLightIntensity;
    ShipObject? ship;

    public required SceneObject shipContainer, cameraContainer, gridContainer, gridCanvas;
    public required EquipmentGrid grid;
    public required Camera cam;
    public required CameraManualControl cameraControl;
    public required Light environmentLight;
    /// <summary>Light intensity while the player fills one layer of the deck.</summary>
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

    /// <summary>Aligns the grid with the ship, which must already be in the container.</summary>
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

    /// <summary>The grid follows the ship's movement on the waves.</summary>
    void FollowShip()
    {
        if (!ship.Exists()) return;
        gridContainer.WorldPosition = ship.EquipmentGrid.Object.WorldPosition + new Vector3(0, 0.05f, 0);
        gridContainer.WorldRotation = ship.rotationObject.WorldRotation;
    }

    public override void OnCameraActivate() => cameraContainer.Active = true;
    public override void OnCameraDeactivate() => cameraContainer.Active = false;
}
