namespace Brinewake.Lobby.Campaign.Map;

/// <summary>
/// The map's camera. Its object marks the point on the sea that it looks at; the zoom transform below moves along the line of sight. The view never
/// leaves the region.
/// </summary>
public sealed class CampaignCameraController : Component
{
    const float UsualAspect = 16 / 9f;
    /// <summary>Smoothing of flights that the player watches, in seconds. His own movements are followed sooner.</summary>
    const float FlightSmoothTime = 0.3f;

    readonly Follower mover = new(), zoomer = new();
    Vector3 defaultZoomPosition, nextZoomPosition, nextPosition;
    /// <summary>The point of the sea that the player is dragging.</summary>
    Vector3? grip;
    Vector2 hand;
    float nextZoom;

    public required Camera cam;
    public required SceneObject zoomTransform;
    public float zoomMin, zoomMax = 14, zoomSensitive = 50, zoomSmoothTime = 0.1f, moveSensitive = 150, moveSmoothTime = 0.2f;
    /// <summary>The visible part of the sea (x and z) in a window of the usual shape.</summary>
    public Vector2 positionMin = new(-20, -11), positionMax = new(20, 19);

    public bool manualControlIsAvailable { get; private set; }
    public float CurrentZoom { get; private set; }
    public float ZoomMin => zoomMin;
    public float ZoomMax => zoomMax;

    protected override void OnCreated()
    {
        defaultZoomPosition = nextZoomPosition = zoomTransform.Position;
        SetMovePosition(Object.WorldPosition, instantly: true);
    }

    public void SetManualControl(bool value)
    {
        manualControlIsAvailable = value;
        grip = null;
    }

    public void SetZoomValue(float value, bool instantly)
    {
        nextZoom = Math.Clamp(value, zoomMin, zoomMax);
        nextZoomPosition = defaultZoomPosition + zoomTransform.Forward * nextZoom;
        if (instantly) (zoomTransform.Position, zoomer.Speed, CurrentZoom) = (nextZoomPosition, Vector3.Zero, nextZoom);
    }

    public void Zooming(float offset)
    {
        if (manualControlIsAvailable) SetZoomValue(nextZoom + zoomSensitive * offset, instantly: false);
    }

    public void SetMovePosition(Vector3 position, bool instantly)
    {
        if (instantly) (Object.WorldPosition, mover.Speed, grip) = (position, Vector3.Zero, null);
        nextPosition = position;
        if (instantly) Object.WorldPosition = Within(position);
    }

    // ---- input

    public void Grasp(Vector2 screen)
    {
        if (manualControlIsAvailable) (grip, hand) = (SeaAt(screen), screen);
    }

    public void Pull(Vector2 screen) => hand = screen;
    public void LetGo()
    {
        // He may have pulled further since the last frame.
        FollowHand();
        grip = null;
    }

    /// <summary>Keeps the dragged point of the sea under the pointer at every frame rate.</summary>
    void FollowHand()
    {
        if (grip is { } held) nextPosition = Within(Object.WorldPosition + held - SeaAt(hand));
    }

    // ---- each frame

    protected override void OnFrame(float seconds)
    {
        FollowHand();
        mover.At = Object.WorldPosition;
        var (moving, zooming) = manualControlIsAvailable ? (moveSmoothTime, zoomSmoothTime) : (FlightSmoothTime, FlightSmoothTime);
        // Checked in every frame, because more of the region can be reached as the camera moves closer.
        Object.WorldPosition = mover.Follow(Within(nextPosition), moving, seconds, moveSensitive);
        zoomer.At = zoomTransform.Position;
        zoomTransform.Position = zoomer.Follow(nextZoomPosition, zooming, seconds, zoomSensitive);
        CurrentZoom = Vector3.Distance(zoomTransform.Position, defaultZoomPosition);
        cam.Object.WorldRotation = Turning.Along(Object.WorldPosition - cam.Object.WorldPosition);
    }

    Vector3 SeaAt(Vector2 screen)
    {
        var (from, along) = cam.Ray(screen);
        return from - along * (from.Y / along.Y);
    }

    /// <summary>The nearest position from which nothing beyond the region is visible; the centre if the region is too small.</summary>
    Vector3 Within(Vector3 position)
    {
        var (here, screen) = (Object.WorldPosition, cam.Screen);
        // A wider window shows more on both sides.
        var wider = Math.Max(1, screen.X / screen.Y / UsualAspect);
        return position with
        {
            X = Fit(position.X, positionMin.X * wider - SeaAt(new(0, screen.Y / 2)).X + here.X,
                positionMax.X * wider - SeaAt(new(screen.X, screen.Y / 2)).X + here.X),
            Z = Fit(position.Z, positionMin.Y - SeaAt(new(screen.X / 2, 0)).Z + here.Z,
                positionMax.Y - SeaAt(new(screen.X / 2, screen.Y)).Z + here.Z),
        };
    }

    static float Fit(float wanted, float least, float most) => least < most ? Math.Clamp(wanted, least, most) : (least + most) / 2;
}
