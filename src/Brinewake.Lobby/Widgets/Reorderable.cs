namespace Brinewake.Lobby.Widgets;

/// <summary>
/// A grid cell that the player can drag to another place. The other cells make room during the drag and show the result. Outside the grid it goes to
/// the end.
/// </summary>
public sealed class Reorderable : Component, IDrag
{
    const float GlideSeconds = 0.12f, Lifted = 1.06f;

    IAudioService? audioPlayer;
    SceneObject? grid, gap;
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

    int PlaceUnder(Pointer pointer)
    {
        var (rect, last) = (grid!.Rect!, Cells.Count());
        var step = rect.Cell + new Vector2(rect.Gap);
        var at = pointer.On(grid) * new Vector2(1, -1) + new Vector2(rect.Pivot.X, 1 - rect.Pivot.Y) * rect.Size;
        var (column, row) = ((int)MathF.Floor(at.X / step.X), (int)MathF.Floor(at.Y / step.Y));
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
