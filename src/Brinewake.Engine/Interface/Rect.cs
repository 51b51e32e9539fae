namespace Brinewake.Engine.Interface;

/// <summary>
/// The rectangle of an interface object: what templates and code ask for, and what the layout made of it. Reading a result runs pending layouts
/// first, so it is never a frame old.
/// </summary>
public sealed class Rect(SceneObject thing)
{
    Vector2 wish = new(float.NaN), wanted = Vector2.Zero, low = Vector2.Zero, size, shift;
    bool pending;

    public SceneObject Object { get; private set; } = thing;
    internal Rect For(SceneObject thing)
    {
        var copy = (Rect)MemberwiseClone();
        (copy.Object, copy.Content) = (thing, null);
        return copy;
    }
    internal IContent? Content;

    // ---- what templates and code ask for
    public Stack Stack { get; set => Change(ref field, value); }
    public float Width { get => wish.X; set => Change(ref wish.X, value); }
    public float Height { get => wish.Y; set => Change(ref wish.Y, value); }
    /// <summary>Its share of the space left over in a row or column.</summary>
    public float Grow { get; set => Change(ref field, value); }
    /// <summary>Width divided by height; the side that is not set follows the other.</summary>
    public float Aspect { get; set => Change(ref field, value); }
    public float Gap { get; set => Change(ref field, value); }
    public Edges Pad { get; set => Change(ref field, value); }
    public Edges Margin { get; set => Change(ref field, value); }
    /// <summary>How children are aligned across a row or column.</summary>
    public Align Align { get; set => Change(ref field, value); }
    /// <summary>Where the children gather when a row or column has space left.</summary>
    public Align Pack { get; set => Change(ref field, value); }
    public int Columns { get; set => Change(ref field, value); }
    public Vector2 Cell { get; set => Change(ref field, value); }
    public Place Place
    {
        get => new(AnchorMin, AnchorMax);
        set => (AnchorMin, AnchorMax, Pivot) = (value.Low, value.High, (value.Low + value.High) / 2);
    }
    public Vector2 AnchorMin { get; set => Change(ref field, value); }
    public Vector2 AnchorMax { get; set => Change(ref field, value); } = Vector2.One;
    public Vector2 Pivot { get; set => Change(ref field, value); } = new(0.5f);
    /// <summary>Ignored by its parent's row, column, grid and padding, as a background or a badge on a corner is.</summary>
    public bool Loose { get; set => Change(ref field, value); }
    /// <summary>Moves the rectangle without a new layout; y is up.</summary>
    public Vector2 Offset { get; set { field = value; if (!pending) Put(); } }
    /// <summary>Moves all children, as a scroll view does.</summary>
    public Vector2 ContentShift { get => shift; set { shift = value; Settle(); foreach (var child in Object.Children) child.Rect?.Put(); } }
    public bool FreeX { get; set => Change(ref field, value); }
    public bool FreeY { get; set => Change(ref field, value); }
    public bool Clip { get; set; }
    /// <summary>Stops the pointer even without a handler, as a window must for what lies behind it.</summary>
    public bool Catch { get; set; }
    /// <summary>Name of the painted background in the theme; only the renderer reads it.</summary>
    public string? Paint { get; set; }

    // ---- results
    public Vector2 Size { get { Settle(); return size; } }
    /// <summary>The size the children would take if there were enough space.</summary>
    public Vector2 ContentSize { get { Settle(); return wanted; } }
    /// <summary>In world space, which for a flat surface is the screen.</summary>
    public Corners Corners
    {
        get
        {
            Settle();
            var (from, to) = (-Pivot * size, (Vector2.One - Pivot) * size);
            return new(At(from.X, from.Y), At(from.X, to.Y), At(to.X, to.Y), At(to.X, from.Y));
            Vector3 At(float x, float y) => Vector3.Transform(new Vector3(x, y, 0), Object.ToWorld);
        }
    }
    /// <summary>Where it appears on the screen, in the units of an object that lies flat on it.</summary>
    public Corners SeenOn(SceneObject layer)
    {
        var (surface, own) = (Object.FindAbove<Surface>()!, Corners);
        return new(At(own.BottomLeft), At(own.TopLeft), At(own.TopRight), At(own.BottomRight));
        Vector3 At(Vector3 corner) => layer.ToLocal(new(surface.ToScreen(corner), 0));
    }

    internal bool Holds(Vector3 local) =>
        local.X >= -Pivot.X * size.X && local.X <= (1 - Pivot.X) * size.X && local.Y >= -Pivot.Y * size.Y && local.Y <= (1 - Pivot.Y) * size.Y;

    internal bool HoldsAll(Rect child) =>
        child.low.X > -1 && child.low.Y > -1 && child.low.X + child.size.X < size.X + 1 && child.low.Y + child.size.Y < size.Y + 1;

    // ---- layout

    void Change<T>(ref T place, T value)
    {
        if (EqualityComparer<T>.Default.Equals(place, value)) return;
        place = value;
        Touch();
    }

    /// <summary>Marks the smallest part of the interface that this change can affect for a new layout.</summary>
    public void Touch()
    {
        if (Object == null || Object.World.Building || !Object.InUse && Object.Parent?.InUse != true) return;
        var top = Object.Parent?.Rect ?? this;
        while (!top.IsFirm && top.Object.Parent?.Rect is { } above) top = above;
        if (top.pending) return;
        top.pending = true;
        Object.World.Ui.Pending.Add(top);
    }

    /// <summary>Whether its size is independent of its content.</summary>
    bool IsFirm => !float.IsNaN(wish.X + wish.Y) || Object.Parent?.Rect is not { } above
        || (above.Stack == Stack.Box || Loose) && FillsOrSet(0) && FillsOrSet(1)
        || above.Stack == Stack.Grid && !Loose && above.Cell is { X: > 0, Y: > 0 };
    bool FillsOrSet(int axis) => !float.IsNaN(wish[axis]) || AnchorMin[axis] != AnchorMax[axis] && Object.Parent!.Rect!.IsFirm;

    internal void Settle() => Object.World.Ui.Settle();

    internal void Arrange()
    {
        pending = false;
        if (!Object.InUse) return;
        var line = Object.World.Ui.Line;
        line.Clear();
        line.Add(this);
        for (var i = 0; i < line.Count; i++)
            foreach (var child in line[i].Object.Children)
                if (child is { Active: true, Rect: { } rect }) line.Add(rect);
        if (Object.Parent?.Rect == null) size = new(float.IsNaN(wish.X) ? size.X : wish.X, float.IsNaN(wish.Y) ? size.Y : wish.Y);
        // Width first and then height, each measured from the leaves up and shared out from the top down: wrapped text needs its width first.
        for (var axis = 0; axis < 2; axis++)
        {
            for (var i = line.Count - 1; i >= 0; i--) line[i].Measure(axis);
            foreach (var rect in line) rect.Share(axis);
        }
        foreach (var rect in line) rect.Put();
    }

    void Measure(int axis)
    {
        var inside = Content?.Wanted(axis, size.X - Pad.Sum(0)) ?? 0;
        var along = Stack == Stack.Row && axis == 0 || Stack == Stack.Column && axis == 1;
        float sum = 0, most = 0;
        var count = 0;
        foreach (var child in Object.Children)
        {
            if (child is not { Active: true, Rect: { } rect }) continue;
            var room = rect.Wish(axis) + rect.Margin.Sum(axis);
            most = Math.Max(most, room);
            if (rect.Loose) continue;
            sum += room;
            count++;
        }
        if (Stack == Stack.Grid)
        {
            var columns = Math.Max(1, Columns);
            var lines = axis == 0 ? Math.Min(columns, Math.Max(count, 1)) : (count + columns - 1) / columns;
            inside = Math.Max(inside, lines * (Cell[axis] > 0 ? Cell[axis] : most) + Math.Max(0, lines - 1) * Gap);
        }
        else inside = Math.Max(inside, along ? sum + Math.Max(0, count - 1) * Gap : most);
        wanted[axis] = inside + Pad.Sum(axis);
    }

    /// <summary>The size asked for on one axis: as set, from the aspect ratio, or that of the content.</summary>
    float Wish(int axis)
    {
        if (!float.IsNaN(wish[axis])) return wish[axis];
        if (Aspect > 0 && axis == 1) return size.X / Aspect;
        if (Aspect > 0 && KnownHeight() is var height && !float.IsNaN(height)) return height * Aspect;
        return (axis == 0 ? FreeX : FreeY) ? 0 : wanted[axis];
    }

    /// <summary>The height, if it is known before the widths: set, or given by parents that stretch their children.</summary>
    float KnownHeight()
    {
        if (!float.IsNaN(wish.Y)) return wish.Y;
        if (Object.Parent?.Rect is not { } above) return size.Y;
        var stretched = above.Stack == Stack.Row && above.Align == Align.Stretch || above.Stack == Stack.Box && AnchorMin.Y != AnchorMax.Y;
        return stretched
            ? above.KnownHeight() * (above.Stack == Stack.Box ? AnchorMax.Y - AnchorMin.Y : 1) - above.Pad.Sum(1) - Margin.Sum(1) : float.NaN;
    }

    /// <summary>Gives the children their places on one axis.</summary>
    void Share(int axis)
    {
        var room = size[axis] - Pad.Sum(axis);
        if (Stack == Stack.Row && axis == 0 || Stack == Stack.Column && axis == 1)
        {
            ShareAlong(axis, room);
            return;
        }
        var index = 0;
        foreach (var child in Object.Children)
        {
            if (child is not { Active: true, Rect: { } rect }) continue;
            if (rect.Loose) rect.Anchor(axis, size[axis], 0);
            else if (Stack == Stack.Box) rect.Anchor(axis, room, Pad.Low(axis));
            else if (Stack == Stack.Grid) PutInGrid(rect, axis, room, index++);
            else PutAcross(rect, axis, room);
        }
    }

    void ShareAlong(int axis, float room)
    {
        float left = room + Gap, shares = 0;
        foreach (var child in Object.Children)
        {
            if (child is not { Active: true, Rect: { Loose: false } rect }) continue;
            shares += rect.Grow;
            left -= Gap + rect.Margin.Sum(axis) + (rect.Grow > 0 ? 0 : rect.Wish(axis));
        }
        var free = axis == 0 ? FreeX : FreeY;
        // Missing space is taken from texts, so that a long translation pushes nothing out: from those with a smallest size, if there are any.
        float taken = 0;
        var fromLabels = true;
        if (left < 0 && axis == 0 && !free)
        {
            var spare = SpareInside(fromLabels, withGrowing: false);
            if (spare == 0) spare = SpareInside(fromLabels = false, withGrowing: false);
            if (spare > 0) (taken, left) = (Math.Min(1, -left / spare), 0);
        }
        var at = shares > 0 || free ? 0 : Pack switch { Align.Center => left / 2, Align.End => left, _ => 0 };
        foreach (var child in Object.Children)
        {
            if (child is not { Active: true, Rect: { } rect }) continue;
            if (rect.Loose)
            {
                rect.Anchor(axis, size[axis], 0);
                continue;
            }
            var length = rect.Grow > 0 && !free ? Math.Max(0, left) * rect.Grow / shares
                : taken > 0 ? rect.Wish(axis) - taken * rect.Spare(fromLabels) : rect.Wish(axis);
            rect.Take(axis, at + Lead(rect, axis), length, this);
            at += length + rect.Margin.Sum(axis) + Gap;
        }
    }

    void PutInGrid(Rect rect, int axis, float room, int index)
    {
        var columns = Math.Max(1, Columns);
        var cell = Cell[axis] > 0 ? Cell[axis] : axis == 0 ? (room + Gap) / columns - Gap : rect.Wish(1);
        rect.Take(axis, (axis == 0 ? index % columns : index / columns) * (cell + Gap), cell, this);
    }

    void PutAcross(Rect rect, int axis, float room)
    {
        var space = room - rect.Margin.Sum(axis);
        var fill = Align == Align.Stretch && float.IsNaN(rect.wish[axis]) && !(rect.Aspect > 0);
        var length = fill ? space : rect.Wish(axis);
        if (axis == 0 && length > space) length = Math.Max(space, length - rect.Spare(fromLabels: false));
        var slack = Align switch { Align.Start => 0, Align.End => space - length, _ => (space - length) / 2 };
        rect.Take(axis, slack + Lead(rect, axis), length, this);
    }

    /// <summary>How much narrower it may become: the width of its text, or of the texts in a row, unless its own width is set.</summary>
    float Spare(bool fromLabels) =>
        !float.IsNaN(wish.X) ? 0
        : Content is Text text ? text.Typed || fromLabels && text.MinSize <= 0 ? 0 : Wish(0)
        : Stack == Stack.Row && !FreeX ? SpareInside(fromLabels, withGrowing: true) : 0;

    float SpareInside(bool fromLabels, bool withGrowing)
    {
        float sum = 0;
        foreach (var child in Object.Children)
            if (child is { Active: true, Rect: { Loose: false } rect } && (withGrowing || rect.Grow == 0)) sum += rect.Spare(fromLabels);
        return sum;
    }

    static float Lead(Rect rect, int axis) => axis == 0 ? rect.Margin.Left : rect.Margin.Top;

    /// <summary>"from" is measured in reading direction: from the left, or from the top.</summary>
    void Take(int axis, float from, float length, Rect above)
    {
        size[axis] = length;
        low[axis] = axis == 0 ? above.Pad.Left + from : above.size.Y - above.Pad.Top - from - length;
    }

    /// <summary>On very wide screens, parts anchored left and right are at most this far apart, so that both can be seen.</summary>
    const float Band = 2560;

    bool SpansScreen =>
        Object.Parent?.Rect is not { } above
        || AnchorMin.X == 0 && AnchorMax.X == 1 && float.IsNaN(wish.X) && above.Stack == Stack.Box && above.SpansScreen;

    void Anchor(int axis, float room, float start)
    {
        var (from, to) = (AnchorMin[axis] * room, AnchorMax[axis] * room);
        if (axis == 0 && from == to && room > Band && Object.Parent!.Rect!.SpansScreen) from = to = (room - Band) / 2 + AnchorMin.X * Band;
        var filled = from != to && float.IsNaN(wish[axis]);
        size[axis] = filled ? to - from - Margin.Sum(axis) : Wish(axis);
        if (filled && Aspect > 0 && axis == 1 && size.X / Aspect is var fit) (from, size.Y) = (from + (size.Y - fit) / 2, fit);
        low[axis] = start + (filled ? from + Margin.Low(axis)
            : from + (to - from) * Pivot[axis] - Pivot[axis] * size[axis] + Margin.Low(axis) * (1 - Pivot[axis]) - Margin.High(axis) * Pivot[axis]);
    }

    /// <summary>Writes the result into the object's position, pivot to pivot.</summary>
    void Put()
    {
        if (Object?.Parent?.Rect is not { } above) return;
        var place = low + Pivot * size - above.Pivot * above.size + Offset + above.shift;
        Object.Position = new(place, 0);
    }
}
