namespace Brinewake.Lobby.Pointers;

/// <summary>
/// Mouse input for components that are not widgets: buttons 0 and 1 as two pointers, the wheel as a zoom. Positions are in window widths. Updated
/// after all components' frames, so that every reader in the next frame sees the same state.
/// </summary>
public sealed class InputManager : SingletonAutoCreateBehaviour<InputManager>
{
    public const int INPUT_SIZE = 2, ZOOM_SENSITIVITY = 10;
    const float DoubleTapSeconds = 0.7f, DoubleTapReach = 0.05f, CatchSeconds = 0.2f;

    readonly PointerState[] pointers = [new(0), new(1)];
    float doubleTapTimer, catchTimer;
    Vector2 doubleTapFirst, lastScreen;
    bool touchdownInControlObject;

    /// <summary>A pointer that moves further than this drags instead of clicking.</summary>
    public float dragDeadZone = 0.02f;

    public static PointerState Pointer(int index) => Instance.pointers[index];
    public static float ZoomChange { get => Instance.zoomChange; private set => Instance.zoomChange = value; }
    float zoomChange;

    /// <summary>Whether the pointer is over the interface.</summary>
    public static bool OverGui => World.Current.Ui.Pointer.Over != null;
    /// <summary>A double click in this frame; DoubleclickCatch stays true a moment longer.</summary>
    public bool DoubleclickTap { get; private set; }
    public bool DoubleclickCatch => catchTimer > 0;

    /// <summary>Called by a control while it is pressed, so that the press counts as one on the interface.</summary>
    public void SetTouchdownHere() => touchdownInControlObject = true;

    protected override void OnAwake()
    {
        lastScreen = World.Ui.Screen;
        World.Ui.Back += AndroidBackButtonTapped;
    }
    protected override void Destroyed() => World.Ui.Back -= AndroidBackButtonTapped;

    protected override void OnLateFrame(float seconds)
    {
        if (lastScreen != World.Ui.Screen)
        {
            lastScreen = World.Ui.Screen;
            GlobalEventManager.SendEvent(GlobalEvents.ScreenAspectChanged);
        }
        foreach (var pointer in pointers) pointer.Update(World.Ui, dragDeadZone, touchdownInControlObject);
        WatchDoubleTap(seconds);
        ZoomChange = World.Ui.WheelTurn * ZOOM_SENSITIVITY;
        touchdownInControlObject = false;
    }

    void WatchDoubleTap(float seconds)
    {
        DoubleclickTap = false;
        doubleTapTimer = Math.Max(0, doubleTapTimer - seconds);
        catchTimer = Math.Max(0, catchTimer - seconds);
        if (!pointers[0].down) return;
        var away = Vector2.Abs(pointers[0].coord - doubleTapFirst);
        if (doubleTapTimer > 0 && away.X < DoubleTapReach && away.Y < DoubleTapReach)
            (DoubleclickTap, doubleTapTimer, catchTimer) = (true, 0, CatchSeconds);
        else (doubleTapFirst, doubleTapTimer) = (pointers[0].coord, DoubleTapSeconds);
    }

    /// <summary>The back key is ignored without a connection and during the tutorial, unless the player can go back one screen.</summary>
    static void AndroidBackButtonTapped()
    {
        if (!ServerConnection.Instance.IsConnected
            || TutorialController.DoesInstanceExist() && TutorialController.Instance is { IsTutorialInProgress: true } tutorial && !tutorial.LetGo())
            return;
        GlobalEventManager.SendEvent(GlobalEvents.AndroidBackButtonPressed);
    }
}
