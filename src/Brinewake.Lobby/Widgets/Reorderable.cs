namespace Brinewake.Lobby.Widgets;

/// <summary>
/// A grid cell that the player can drag to another place. The other cells make room during the drag and show the result. Outside the grid it goes to
/// the end. Near the edge of a longer list, it scrolls the list.
/// </summary>
public sealed class Reorderable : Component, IDrag
{
    const float GlideSeconds = 0.12f, Lifted = 1.06f;
    /// <summary>How near to its edge the list begins to scroll, and the speed that every unit nearer adds.</summary>
    const float Edge = 100, Speed = 10;

    IAudioService? audioPlayer;
    SceneObject? grid, gap;
    Scroll? list;
    Routine? scrolling;
    Vector2 grip;
    int start;

    /// <summary>Takes the cell's place in the grid during the drag.</summary>
    public required Template<SceneObject> gapPrefab;
    /// <summary>The parent during the drag, drawn above the grid.</summary>
    public SceneObject? parentForDrag;

    /// <summary>Raised with the new index after a drop.</summary>
    public event Action<int>? Moved;

    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    protected override void OnDestroyed() => gap?.Destroy();

    public void OnDragBegin(Pointer pointer)
    {
        World.Tweens.Stop(this);
        (grid, start, grip) = (Object.Parent!, Object.Index, pointer.On(Object));
        var size = Rect.Size;
        grip = Vector2.Clamp(grip, size / -2, size / 2);
        Object.MoveTo(parentForDrag ?? Object.FindAbove<Surface>()!.Object);
        (Rect.Loose, Rect.Place, Rect.Width, Rect.Height, Object.Scale) = (true, new(new(0.5f), new(0.5f)), size.X, size.Y, new(Lifted, Lifted, 1));
        gap = gapPrefab.Copy(grid);
        gap.Index = start;
        Follow(pointer);
        list = grid.FindAbove<Scroll>();
        if (list != null) scrolling = Run(Scrolling(pointer, list));
        audioPlayer?.Play("item_get");
    }

    public void OnDrag(Pointer pointer)
    {
        Follow(pointer);
        MakeRoom(PlaceUnder(pointer));
    }

    /// <summary>The list may have been scrolled since the pointer last moved.</summary>
    public void OnDragEnd(Pointer pointer)
    {
        MakeRoom(PlaceUnder(pointer));
        Drop(gap!.Index);
    }

    public void OnDragCancel(Pointer pointer)
    {
        MakeRoom(start);
        Drop(start);
    }

    void Follow(Pointer pointer) => Rect.Offset += pointer.On(Object) - grip;

    IEnumerator<Wait> Scrolling(Pointer pointer, Scroll list)
    {
        while (true)
        {
            yield return Wait.Frame;
            var (before, size) = (list.At, list.Rect.Size);
            var at = pointer.On(list.Object) + list.Rect.Pivot * size;
            // Above and below the list, the cell goes to the end.
            if (at.Y < 0 || at.Y > size.Y) continue;
            list.At += new Vector2(Beyond(at.X, size.X), -Beyond(at.Y, size.Y)) * Speed * World.RealSeconds;
            if (list.At != before) MakeRoom(PlaceUnder(pointer));
        }
    }

    static float Beyond(float at, float size) => Math.Clamp(Math.Min(at - Edge, 0) + Math.Max(at - size + Edge, 0), -Edge, Edge);

    int PlaceUnder(Pointer pointer)
    {
        var (rect, last) = (grid!.Rect!, Cells.Count());
        var step = rect.Cell + new Vector2(rect.Gap);
        var at = pointer.On(grid) * new Vector2(1, -1) + new Vector2(rect.Pivot.X, 1 - rect.Pivot.Y) * rect.Size;
        var (column, row) = ((int)MathF.Floor(at.X / step.X), (int)MathF.Floor(at.Y / step.Y));
        // Whoever scrolls a row back to its beginning easily moves past it.
        if (list is { Rect.FreeX: true }) column = Math.Max(column, 0);
        return column < 0 || column >= rect.Columns || row < 0 ? last : Math.Min(last, row * rect.Columns + column);
    }

    /// <summary>The other cells in their order.</summary>
    IEnumerable<Reorderable> Cells => grid!.Children.ToArray().Select(child => child.Get<Reorderable>()!).Where(cell => cell != null);

    void MakeRoom(int place)
    {
        if (gap!.Index == place) return;
        var before = Cells.Select(cell => (cell, cell.Object.Position)).ToArray();
        gap.Index = place;
        foreach (var (cell, from) in before) cell.GlideFrom(from);
    }

    void Drop(int place)
    {
        var from = Object.WorldPosition;
        scrolling?.Stop();
        gap!.Destroy();
        gap = null;
        (Rect.Loose, Rect.Width, Rect.Height, Rect.Offset, Object.Scale) = (false, float.NaN, float.NaN, Vector2.Zero, Vector3.One);
        Object.MoveTo(grid!);
        Object.Index = place;
        GlideFrom(grid!.ToLocal(from));
        audioPlayer?.Play(place == start ? "item_put" : "item_create");
        if (place != start) Moved?.Invoke(place);
    }

    void GlideFrom(Vector3 from)
    {
        World.Tweens.Stop(this);
        var way = from - Object.Position;
        var start = Rect.Offset + new Vector2(way.X, way.Y);
        Tween(1, 0, GlideSeconds, left => Rect.Offset = start * left).Ease(Ease.OutQuad).Sparing();
    }
}
