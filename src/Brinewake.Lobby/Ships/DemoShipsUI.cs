namespace Brinewake.Lobby.Ships;

/// <summary>The ship showcase, where each kind of ship can be viewed from all sides. It needs no player profile.</summary>
public sealed class DemoShipsUI : Component
{
    const float ZoomSpeed = 10, TurnShare = 0.3f, SmallestWay = 0.00001f;

    ShipTemplate[] shipsList = [];
    int currentShip;
    SceneObject? ship;
    /// <summary>In degrees around x, y and z.</summary>
    Vector3 currentRotation, targetRotation;
    float currentDistance, targetDistance, maxDistance;

    /// <summary>The camera turns with the first container and moves closer or away inside it with the second.</summary>
    public required SceneObject cameraContainer, cameraZoomContainer, shipContainer;
    /// <summary>Disabled while a ship is loading.</summary>
    public Button[] buttons = [];
    public required LocalizationKey shipName;
    public required Template<SceneObject> helmsman;
    /// <summary>Degrees for a drag across the whole window; distance for one step of the wheel.</summary>
    public float horizontalSensitivity = 240, verticalSensitivity = 120, zoomSensitivity = -0.4f;
    public float minDistance = 14;
    /// <summary>Degrees per second while the player is not dragging.</summary>
    public float shipRotation = 10;

    protected override void OnCreated()
    {
        World.Ui.Back += OnLeaveClick;
        UndoLater(() => World.Ui.Back -= OnLeaveClick);
    }

    /// <summary>There is no screen to go back to.</summary>
    public void OnLeaveClick() => World.Display.Quit();

    protected override void OnStarted()
    {
        currentDistance = targetDistance = cameraZoomContainer.Position.Length();
        maxDistance = currentDistance + (currentDistance - minDistance);
        currentRotation = targetRotation = AnglesOf(cameraContainer.Forward);
        GameDataLoader.Instance.CheckDataIsLoaded();
        shipsList = [.. ShipTemplateList.Iterator.DistinctBy(template => template.type)];
        LoadShip();
    }

    static Vector3 AnglesOf(Vector3 forward) => new Vector3(MathF.Asin(-forward.Y), MathF.Atan2(forward.X, forward.Z), 0) * (180 / MathF.PI);

    public void OnNextShipClicked() => Step(1);
    public void OnPreviousShipClicked() => Step(-1);

    void Step(int way)
    {
        currentShip = (currentShip + way + shipsList.Length) % shipsList.Length;
        LoadShip();
    }

    void LoadShip()
    {
        foreach (var button in buttons) button.Interactable = false;
        ship?.Destroy();
        ship = null;
        var template = shipsList[currentShip];
        shipName.SetTextId(template.GetLocalizationNameKey());
        ResourcesManager.ShipsFactory.GetOriginalAssetAsync(template.model, found =>
        {
            if (!this.Exists()) return;
            ship = found.Copy(shipContainer);
            Rig(ship.Get<ShipObject>()!, template);
            foreach (var button in buttons) button.Interactable = true;
        });
    }

    /// <summary>Without this a model shows its battle sail, its deck boards lie across the ship, and nobody is at the wheel.</summary>
    void Rig(ShipObject ship, ShipTemplate template)
    {
        ship.equipmentGrid.Init([], template.gridSize, true);
        ship.ShipRenderer.CollectMaterials();
        ship.ShipRenderer.ShowHideRenderers(true);
        if (template.shipClass != ShipClass.Fort) helmsman.Copy(ship.captainSpawnPoint);
    }

    protected override void OnFrame(float seconds)
    {
        currentDistance += Math.Min(1, seconds * ZoomSpeed / 2) * (targetDistance - currentDistance);
        var way = cameraZoomContainer.Position;
        cameraZoomContainer.Position = (way.Length() > SmallestWay ? Vector3.Normalize(way) : Vector3.Zero) * currentDistance;
        targetDistance = Math.Clamp(targetDistance + InputManager.ZoomChange * zoomSensitivity, minDistance, maxDistance);
        var pointer = InputManager.Pointer(0);
        if (pointer.downed && !pointer.onGui)
            targetRotation += new Vector3(-pointer.frameDelta.Y * verticalSensitivity, pointer.frameDelta.X * horizontalSensitivity, 0);
        else if (ship != null) ship.Rotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, shipRotation * seconds * MathF.PI / 180);
        currentRotation += (targetRotation - currentRotation) * TurnShare;
        cameraContainer.Angles = currentRotation;
    }
}
