/*
 * Moves an orthographic camera by the pointer and the wheel, once per frame, until
 * DisableAllControls blocks it. Pan and Zoom both work in screen pixels and hand a wished shift to
 * Move, which limits it per axis and turns it into a step of the camera in the world. The limits
 * compare moveRect with the zone given to Init, both projected to the screen. Without a zone
 * nothing limits the shift. The start and end of a drag are sent as global events.
 */
namespace Brinewake.Lobby.Cameras;

/// <summary>
/// Lets the player drag and zoom the view of a ship. A ship larger than the frame can be dragged until her edge meets the frame's; a smaller one
/// stays centred.
/// </summary>
public sealed class CameraManualControl : Component
{
    Rect? moveZone;
    Vector2 touchStart;
    /// <summary>
    /// Sum of the steps made by Move, so that ResetPosition can take them back without touching
    /// shifts made by other code.
    /// </summary>
    Vector3 offset;
    bool moveStarted, isDragging, blocked;

    public float zoomMin = 4, zoomMax = 12, mouseZoomSpeed = 1;
    /// <summary>The rectangle around the ship in the world.</summary>
    public required Rect moveRect;
    public required OrthoCameraAspectRatio orthoCameraSize;

    public Camera Camera => orthoCameraSize.cam;

    public void Init(Rect? movementZone) => moveZone = movementZone;
    public void SetZoom(float zoom) => orthoCameraSize.SetSize(zoom);
    /// <summary>
    /// Must not be below zoomMin, because Math.Clamp in Zoom throws when its bounds are crossed.
    /// </summary>
    public void SetMaxZoom(float max) => zoomMax = max;
    public void EnableAllControls() => blocked = false;

    public void DisableAllControls()
    {
        blocked = true;
        // OnFrame returns early from now on, so a drag still under way has to be ended here.
        TellDrag(false);
    }

    /// <summary>Undoes the player's changes.</summary>
    public void ResetPosition()
    {
        Camera.Object.Position -= offset;
        offset = Vector3.Zero;
        if (moveZone != null) Move(Middle(Frame(moveZone)) - Middle(Frame(moveRect)), forced: true);
    }

    protected override void OnFrame(float seconds)
    {
        if (blocked) return;
        Pan();
        if (World.Ui.WheelTurn != 0 && zoomMin > 0 && zoomMax > 0) Zoom(World.Ui.WheelTurn * mouseZoomSpeed);
    }

    void Pan()
    {
        var ui = World.Ui;
        var at = ui.Pointer.Position;
        if (ui.PressedThisFrame && ui.Pointer.Button == 0 && !IsTaken(at)) (moveStarted, touchStart) = (true, at);
        if (ui.Held != 0) moveStarted = false;
        if (!moveStarted) TellDrag(false);
        if (!moveStarted || at == touchStart) return;
        var before = offset;
        Move(at - touchStart, forced: false);
        // The start follows the pointer even where an edge held the view back, so a drag in the
        // other direction acts at once.
        touchStart = at;
        if (offset != before) TellDrag(true);
    }

    /// <summary>Hands and arrows fade meanwhile.</summary>
    void TellDrag(bool value)
    {
        if (isDragging == value) return;
        isDragging = value;
        GlobalEventManager.SendEvent(value ? GlobalEvents.CameraDragStarted : GlobalEvents.CameraDragEnded);
    }

    protected override void OnDisabled() => TellDrag(false);

    /// <summary>Windows, buttons and anything that can be dragged keep the click for themselves.</summary>
    bool IsTaken(Vector2 at) => World.Ui.HitAll(at).Any(hit => hit.FindAbove<Surface>()!.Camera == null || hit.FindAbove<IDrag>() != null);

    void Zoom(float increment)
    {
        var mouse = World.Ui.Pointer.Position;
        // Taken before the size changes: the same world point is then sought on the screen again,
        // and its distance from the mouse is the shift to undo.
        var below = PointUnder(mouse);
        SetZoom(Math.Clamp(orthoCameraSize.CurrentSize - increment, zoomMin, zoomMax));
        var seen = Camera.ToScreen(below);
        var back = mouse - new Vector2(seen.X, seen.Y);
        if (moveZone != null) back = new(AfterZoom(0, back.X), AfterZoom(1, back.Y));
        Move(back, forced: true);
    }

    /// <summary>Keeps the point under the mouse in place, unless the frame would show beyond the ship's rectangle.</summary>
    float AfterZoom(int axis, float back)
    {
        var (area, zone) = (Frame(moveRect), Frame(moveZone!));
        if (!IsLarger(area, zone, axis)) return (Middle(zone) - Middle(area))[axis];
        // A gap that the new size has opened at an edge is closed exactly; otherwise the shift
        // goes on and Allowed limits it.
        if (zone.Low[axis] < area.Low[axis]) return zone.Low[axis] - area.Low[axis];
        if (zone.High[axis] > area.High[axis]) return zone.High[axis] - area.High[axis];
        return back;
    }

    void Move(Vector2 way, bool forced)
    {
        if (moveZone != null) way = new(Allowed(0, way.X, forced), Allowed(1, way.Y, forced));
        var start = Camera.Screen / 2;
        // The camera goes against the shift, so that the scene follows the pointer.
        var step = PointUnder(start) - PointUnder(start + way);
        offset += step;
        Camera.Object.Position += step;
    }

    float Allowed(int axis, float way, bool forced)
    {
        var (area, zone) = (Frame(moveRect), Frame(moveZone!));
        var larger = IsLarger(area, zone, axis);
        if (way == 0 || !larger && !forced) return 0;
        // With a zone from 100 to 500 and a ship from 0 to 800, toLow is 100 and toHigh is -300: a
        // shift of 150 becomes 100, and one of -400 becomes -300. For a smaller ship the two
        // limits change places, which keeps her inside the zone.
        var (toLow, toHigh) = (zone.Low[axis] - area.Low[axis], zone.High[axis] - area.High[axis]);
        return way > 0 ? Math.Min(way, Math.Max(0, larger ? toLow : toHigh)) : Math.Max(way, Math.Min(0, larger ? toHigh : toLow));
    }

    Vector3 PointUnder(Vector2 screen) => Camera.Ray(screen).From;

    static bool IsLarger((Vector2 Low, Vector2 High) area, (Vector2 Low, Vector2 High) zone, int axis) =>
        area.High[axis] - area.Low[axis] > zone.High[axis] - zone.Low[axis];

    static Vector2 Middle((Vector2 Low, Vector2 High) frame) => (frame.Low + frame.High) / 2;

    /// <summary>A rectangle's bounds on the screen.</summary>
    static (Vector2 Low, Vector2 High) Frame(Rect rect)
    {
        var (surface, corners) = (rect.Object.FindAbove<Surface>()!, rect.Corners);
        Vector2[] seen = [surface.ToScreen(corners.BottomLeft), surface.ToScreen(corners.TopLeft), surface.ToScreen(corners.TopRight),
            surface.ToScreen(corners.BottomRight)];
        return (seen.Aggregate(Vector2.Min), seen.Aggregate(Vector2.Max));
    }
}
