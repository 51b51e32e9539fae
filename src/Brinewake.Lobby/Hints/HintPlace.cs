namespace Brinewake.Lobby.Hints;

/// <summary>Places a tooltip beside its target, in the units of its layer, measured from the middle of its lower edge.</summary>
public static class HintPlace
{
    const float Margin = 15, Tail = 1.97f;

    /// <param name="tail">The arrow that points at the target; its picture points down.</param>
    public static void PutBeside(Rect bubble, Rect tail, Rect target, PopupHintWindow.PositionPriority priority)
    {
        var layer = bubble.Object.Parent!;
        var room = layer.Rect!.Size;
        var start = layer.Rect.Pivot * room;
        var (low, high) = target.SeenOn(layer).Bounds;
        var (centre, half) = ((low + high) / 2 + start, (high - low) / 2);
        var side = SideFor(centre / room, priority);
        var own = bubble.Size / 2;
        var place = centre + side * (half + own + new Vector2(tail.Size.Y / 2));
        var (least, most) = (own + new Vector2(Margin), room - own - new Vector2(Margin));
        place = Vector2.Max(Vector2.Min(place, most), least);
        bubble.Offset = place with { X = place.X - room.X / 2 };
        SetCornerPosition(tail, bubble.Size, -side, centre - place);
    }

    /// <summary>
    /// The direction from the target to the tooltip: towards the centre of the screen, along the axis on which the target is farther from it.
    /// </summary>
    static Vector2 SideFor(Vector2 share, PopupHintWindow.PositionPriority priority)
    {
        var vertical = share.Y >= 0.5f ? -Vector2.UnitY : Vector2.UnitY;
        var horizontal = share.X >= 0.5f ? -Vector2.UnitX : Vector2.UnitX;
        return priority switch
        {
            PopupHintWindow.PositionPriority.Up => Vector2.UnitY,
            PopupHintWindow.PositionPriority.Down => -Vector2.UnitY,
            PopupHintWindow.PositionPriority.Left => -Vector2.UnitX,
            PopupHintWindow.PositionPriority.Right => Vector2.UnitX,
            PopupHintWindow.PositionPriority.Vertical => vertical,
            PopupHintWindow.PositionPriority.Horizontal => horizontal,
            _ => MathF.Abs(share.Y - 0.5f) > MathF.Abs(share.X - 0.5f) ? vertical : horizontal,
        };
    }

    /// <summary>Moves the arrow along the edge towards the target, but not onto a rounded corner.</summary>
    static void SetCornerPosition(Rect tail, Vector2 size, Vector2 side, Vector2 target)
    {
        var margin = new Vector2(tail.Size.Y);
        var along = Vector2.Max(Vector2.Min(target, size / 2 - margin), margin - size / 2);
        tail.Offset = side.X == 0 ? new(along.X, side.Y * size.Y / Tail) : new(side.X * size.X / Tail, along.Y);
        tail.Object.Angles = new(0, 0, side.Y > 0 ? 180 : side.X * 90);
    }
}
