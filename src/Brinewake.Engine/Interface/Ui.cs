namespace Brinewake.Engine.Interface;

/// <summary>All surfaces, what is under a point, and who has the pointer and the keyboard.</summary>
public sealed class Ui(World world)
{
    /// <summary>Two clicks at the same place within this time are a double click.</summary>
    public const float DoubleClickSeconds = 0.5f;
    const float SmallestDrag = 8, UsualHeight = 1080;
    readonly Queue<Action> events = new();
    readonly List<SceneObject> hits = [];
    readonly Stack<IFocus> openers = new();
    bool settling;
    /// <summary>The last press, and what its click was meant for.</summary>
    (IClick? Target, Vector2 Place, double Time) lastPress;
    internal readonly List<Rect> Pending = [], Line = [];
    /// <summary>In drawing order; the last lies on top.</summary>
    public List<Surface> Surfaces { get; } = [];
    /// <summary>The window's size in pixels.</summary>
    public Vector2 Screen { get; set { field = value; foreach (var surface in Surfaces) surface.Fit(); } } = new(1920, 1080);
    /// <summary>The player's choice of interface size: 1 is that of the design.</summary>
    public float Size { get; set { field = value; foreach (var surface in Surfaces) surface.Fit(); } } = 1;
    /// <summary>In pixels. On screens with small pixels, a finger moves over many of them during a mere tap.</summary>
    float DragDistance => SmallestDrag * Math.Max(1, Screen.Y / UsualHeight);
    public IClipboard Clipboard { get; set; } = new PlainClipboard();
    public Pointer Pointer { get; } = new();
    public PointerShape PointerShape => Pointer.Dragging != null ? PointerShape.Grip : FirstAbove<IClick>(Pointer.Over) switch
    {
        TextInput => PointerShape.Bar,
        Button { Link: true, Interactable: true } => PointerShape.Hand,
        _ => PointerShape.Arrow,
    };
    public IFocus? Focus { get; private set; }
    /// <summary>Escape that no focused widget took: the back key.</summary>
    public event Action? Back;
    /// <summary>A button, toggle or dropdown was clicked, or the back key did the same; false if it was disabled.</summary>
    public event Action<bool>? Clicked;
    public void TellClick(bool works) => Clicked?.Invoke(works);
    public bool PressedThisFrame { get; private set; }
    /// <summary>The number of presses so far, so that a click can be told to belong to one.</summary>
    public int Presses { get; private set; }
    /// <summary>The press was with the main button and hit nothing that takes a click, press or drag.</summary>
    public bool MissedThisFrame { get; private set; }
    /// <summary>The keyboard was used last, so the renderer shows the focus. Any move of the mouse ends it.</summary>
    public bool KeyboardInUse { get; private set; }
    public Key LastKey { get; private set; }
    /// <summary>The mouse button held down now.</summary>
    public int? Held { get; private set; }
    /// <summary>How far the wheel turned this frame while no widget took it.</summary>
    public float WheelTurn { get; private set; }

    /// <summary>Runs pending layouts. Every read of a position or size comes here first, so none is out of date.</summary>
    public void Settle()
    {
        if (Pending.Count == 0 || settling) return;
        settling = true;
        for (var i = 0; i < Pending.Count; i++)
            try { Pending[i].Arrange(); }
            catch (Exception fault) { world.Log.Error($"Layout of {Pending[i].Object}: {fault.Message}", fault); }
        Pending.Clear();
        settling = false;
    }

    // ---- what the window (or a test) reports; handled in order at the start of the next frame

    public void Move(Vector2 to) => events.Enqueue(() => Moved(to));
    public void Press(int button = 0) => events.Enqueue(() => Pressed(button));
    public void Release() => events.Enqueue(Released);
    public void Wheel(float turn, float sideways = 0) => events.Enqueue(() => Turned(new(sideways, turn)));
    /// <param name="place">
    /// The letter or digit on the same key of an American keyboard. It is the shortcut if the text is something else, as on Russian keyboards.
    /// </param>
    public void Type(string text, string place = "") => events.Enqueue(() => Typed(text, place));
    public void Type(Key key) => events.Enqueue(() => Typed(key));

    internal void Dispatch()
    {
        if (KeyboardInUse) FollowWindows();
        PressedThisFrame = MissedThisFrame = false;
        WheelTurn = 0;
        // What lay under the resting pointer has closed, and something else lies there now.
        if (Pointer.Over is { InUse: false }) Moved(Pointer.Position);
        while (events.TryDequeue(out var happen))
            try { happen(); }
            catch (Exception fault) { world.Log.Error("Input: " + fault.Message, fault); }
    }

    void Moved(Vector2 to)
    {
        KeyboardInUse &= Pointer.Position == to;
        (Pointer.Before, Pointer.Position) = (Pointer.Position, to);
        var over = Hit(to);
        if (over != Pointer.Over)
        {
            var (was, now) = (FirstAbove<IHover>(Pointer.Over), FirstAbove<IHover>(over));
            Pointer.Over = over;
            if (was != now)
            {
                was?.OnExit(Pointer);
                now?.OnEnter(Pointer);
            }
        }
        if (Pointer.Dragging != null) Pointer.Dragging.OnDrag(Pointer);
        else if (Pointer.Pressed.Exists() && Vector2.Distance(to, Pointer.PressedAt) >= DragDistance
            && FirstAbove<IDrag>(Pointer.Pressed) is { } drag)
        {
            Pointer.HandOver(drag);
            // What cannot be dragged can still be clicked.
            if (Pointer.Dragging == null) return;
            Pointer.Pressed = null;
            Pointer.Dragging.OnDrag(Pointer);
        }
    }

    void Turned(Vector2 turn)
    {
        // What lies under a resting pointer may have changed since it moved.
        if (FirstAbove<IWheel>(Hit(Pointer.Position)) is { } taker)
        {
            taker.OnWheel(Pointer, turn);
            Moved(Pointer.Position);
        }
        else WheelTurn += turn.Y;
    }

    void Pressed(int button)
    {
        if (CancelDrag() || IsStraySecondPress()) return;
        (PressedThisFrame, KeyboardInUse, Held) = (true, false, button);
        Presses++;
        (Pointer.Button, Pointer.PressedAt, Pointer.Over) = (button, Pointer.Position, Hit(Pointer.Position));
        Pointer.Pressed = Pointer.Over;
        lastPress = (FirstAbove<IClick>(Pointer.Over), Pointer.Position, world.RealTime);
        MissedThisFrame = button == 0 && FirstAbove<IClick>(Pointer.Over) == null && FirstAbove<IPress>(Pointer.Over) == null
            && FirstAbove<IDrag>(Pointer.Over) == null;
        SetFocus(FirstAbove<IFocus>(Pointer.Over));
        FirstAbove<IPress>(Pointer.Over)?.OnPress(Pointer);
    }

    /// <summary>
    /// Whether this is the second half of a double click whose first half closed or covered its target. The player has not seen yet what is there now.
    /// </summary>
    bool IsStraySecondPress() =>
        lastPress.Target != null && world.RealTime - lastPress.Time < DoubleClickSeconds
        && Vector2.Distance(Pointer.Position, lastPress.Place) < DragDistance && FirstAbove<IClick>(Hit(Pointer.Position)) != lastPress.Target;

    bool CancelDrag()
    {
        if (Pointer.Dragging is not { } drag) return false;
        Pointer.Dragging = null;
        drag.OnDragCancel(Pointer);
        return true;
    }

    void Released()
    {
        Held = null;
        var over = Hit(Pointer.Position);
        if (Pointer.Dragging is { } drag)
        {
            if (FirstAbove<IDrop>(over) is { } target) target.OnDrop(Pointer);
            if (Pointer.Dragging == drag) EndDrag(drag);
        }
        else if (Pointer.Pressed.Exists())
        {
            FirstAbove<IPress>(Pointer.Pressed)?.OnRelease(Pointer);
            if (FirstAbove<IClick>(Pointer.Pressed) is { } click && FirstAbove<IClick>(over) == click) click.OnClick(Pointer);
        }
        (Pointer.Dragging, Pointer.Pressed) = (null, null);
    }

    void EndDrag(IDrag drag)
    {
        var isClick = drag.IsClick;
        drag.OnDragEnd(Pointer);
        Pointer.Dragging = null;
        Pointer.Pressed = Hit(Pointer.Position);
        if (isClick && lastPress.Target is { } click && FirstAbove<IClick>(Pointer.Pressed) == click) click.OnClick(Pointer);
    }

    void Typed(Key key)
    {
        FollowWindows();
        (KeyboardInUse, LastKey) = (Focus is not TextInput, key);
        switch (key)
        {
            case Key.Tab or Key.BackTab: Lead(FocusOrder.Next(this, key == Key.Tab ? 1 : -1)); break;
            case Key.Enter when Focus is TextInput { Several: false }: SetFocus(null); break;
            case Key.Enter when Focus == null: ClickByKey(FocusOrder.Main(this)); break;
            case Key.Enter or Key.Space when Focus is IClick click and not TextInput: ClickByKey(click); break;
            case Key.Space when Focus is not TextInput: ClickByKey(FocusOrder.Called(this, " ")); break;
            case Key.Escape when CancelDrag(): break;
            case Key.Escape when Focus is TextInput or Dropdown { IsOpen: true }: SetFocus(null); break;
            case Key.Escape: Back?.Invoke(); break;
            case Key.Left or Key.Right or Key.Up or Key.Down when Focus?.Takes(key) != true: Lead(FocusOrder.Towards(this, Way(key))); break;
            default: Focus?.OnKey(key); break;
        }
    }

    void Typed(string text, string place)
    {
        if (Focus is TextInput) Focus.OnText(text);
        // The space key has already clicked, as a key.
        else if (text != " " && FocusOrder.Called(this, text is [var sign] && char.IsAsciiLetterOrDigit(sign) ? text : place) is { } button)
        {
            KeyboardInUse = true;
            ClickByKey(button);
        }
    }

    static Vector2 Way(Key key) =>
        key switch { Key.Left => -Vector2.UnitX, Key.Right => Vector2.UnitX, Key.Up => Vector2.UnitY, _ => -Vector2.UnitY };

    void ClickByKey(IClick? click)
    {
        if (click == null || !IsInteractable(((Component)click).Object)) return;
        Pointer.Button = 0;
        click.OnClick(Pointer);
    }

    /// <summary>A widget covered by a window loses the focus and gets it back once the window is gone.</summary>
    void FollowWindows()
    {
        if (Focus != null && !FocusOrder.IsReachable(this, Focus))
        {
            if (Focus is Component { Running: true }) openers.Push(Focus);
            SetFocus(null);
        }
        while (Focus == null && openers.TryPeek(out var opener))
        {
            var exists = ((Component)opener).Exists();
            if (exists && !FocusOrder.IsReachable(this, opener)) return;
            openers.Pop();
            if (exists) SetFocus(opener);
        }
    }

    void Lead(IFocus? next)
    {
        if (next == null) return;
        KeyboardInUse = true;
        SetFocus(next);
        var at = (Component)next;
        at.Object.Parent?.FindAbove<Scroll>()?.Reveal(at.Rect);
    }

    public void SetFocus(IFocus? next)
    {
        if (Focus == next) return;
        if ((Focus as Component).Exists()) Focus!.OnFocus(false);
        Focus = next;
        next?.OnFocus(true);
    }

    // ---- what is under a point

    public SceneObject? Hit(Vector2 point)
    {
        HitAll(point);
        return hits.Count > 0 ? hits[0] : null;
    }

    /// <summary>Everything that catches the pointer there, the topmost first.</summary>
    public IReadOnlyList<SceneObject> HitAll(Vector2 point)
    {
        Settle();
        hits.Clear();
        for (var i = Surfaces.Count - 1; i >= 0; i--)
            if (Surfaces[i].Running && Surfaces[i].FromScreen(point) is { } local) Search(Surfaces[i].Object, local, true);
        return hits;
    }

    void Search(SceneObject at, Vector3 local, bool blocks)
    {
        // The dragged object is always under the pointer, so the search skips it.
        if (at.Rect is not { } rect || at == Pointer.Dragged?.Object) return;
        // A group that lets the pointer through is still searched, since groups inside may ignore their parents.
        if (at.Group is { Enabled: true } group) blocks = (blocks || group.IgnoreParent) && group.Blocks;
        var inside = rect.Holds(local);
        if (rect.Clip && !inside) return;
        for (var i = at.Children.Length - 1; i >= 0; i--)
            if (at.Children[i] is { Active: true } child) Search(child, child.FromParent(local), blocks);
        if (inside && blocks && (rect.Catch || Catches(at)) && at.Get<Highlight>()?.HasHoleAt(local) != true) hits.Add(at);
    }

    static bool Catches(SceneObject at)
    {
        foreach (var component in at.Components)
            if (component.Enabled && component is IClick or IPress or IHover or IDrag or IDrop or IFocus or IWheel) return true;
        return false;
    }

    /// <summary>The first running T on this object or above it; null if its group is not interactable.</summary>
    static T? FirstAbove<T>(SceneObject? from) where T : class
    {
        if (!from.Exists()) return null;
        for (var at = from; at != null; at = at.Parent)
            foreach (var component in at.Components)
                if (component is T taker && component.Running) return IsInteractable(at) ? taker : null;
        return null;
    }

    public static bool IsInteractable(SceneObject from)
    {
        for (var at = from; at != null; at = at.Parent)
            if (at.Group is { Enabled: true } group)
            {
                if (!group.Interactable) return false;
                if (group.IgnoreParent) return true;
            }
        return true;
    }
}
