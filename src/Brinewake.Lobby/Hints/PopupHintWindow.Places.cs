namespace Brinewake.Lobby.Hints;

/// <summary>Where a tooltip stands, in the units of the surface, measured from its lower left corner.</summary>
public sealed partial class PopupHintWindow
{
    const float Margin = 15, Tail = 1.97f;

    /// <summary>Also for screens whose explained thing moves: they call it each frame.</summary>
    public void SetupPosition(Rect target)
    {
        if (!target.Object.Exists()) return;
        var layer = Object.Parent!;
        var (start, room) = (layer.ToLocal(layer.Rect!.Corners.BottomLeft), layer.Rect!.Size);
        var (low, high) = (layer.ToLocal(target.Corners.BottomLeft) - start, layer.ToLocal(target.Corners.TopRight) - start);
        var (centre, half) = (new Vector2(low.X + high.X, low.Y + high.Y) / 2, new Vector2(high.X - low.X, high.Y - low.Y) / 2);
        var side = SideFor(centre / room);
        var (own, tail) = (Rect.Size / 2, cornerRectTransform.Size.Y / 2);
        var place = centre + side * (half + own + new Vector2(tail));
        var (least, most) = (own + new Vector2(Margin), room - own - new Vector2(Margin));
        place = Vector2.Max(Vector2.Min(place, most), least);
        Rect.Offset = place;
        SetCornerPosition(-side, centre - place);
    }

    /// <summary>The way from the target to the tooltip: towards the middle of the screen, along the axis on which the target is further from it.</summary>
    Vector2 SideFor(Vector2 share)
    {
        var vertical = share.Y >= 0.5f ? -Vector2.UnitY : Vector2.UnitY;
        var horizontal = share.X >= 0.5f ? -Vector2.UnitX : Vector2.UnitX;
        return positionPriority switch
        {
            PositionPriority.Up => Vector2.UnitY,
            PositionPriority.Down => -Vector2.UnitY,
            PositionPriority.Left => -Vector2.UnitX,
            PositionPriority.Right => Vector2.UnitX,
            PositionPriority.Vertical => vertical,
            PositionPriority.Horizontal => horizontal,
            _ => MathF.Abs(share.Y - 0.5f) > MathF.Abs(share.X - 0.5f) ? vertical : horizontal,
        };
    }

    /// <summary>The tail slides along the edge towards what it points at, but not onto a rounded corner.</summary>
    void SetCornerPosition(Vector2 side, Vector2 target)
    {
        var (size, tail) = (Rect.Size, cornerRectTransform.Size.Y);
        var along = Vector2.Max(Vector2.Min(target, size / 2 - new Vector2(tail)), new Vector2(tail) - size / 2);
        cornerRectTransform.Offset = side.X == 0 ? new(along.X, side.Y * size.Y / Tail) : new(side.X * size.X / Tail, along.Y);
        // As it is drawn, the tail points down.
        cornerRectTransform.Object.Angles = new(0, 0, side.Y > 0 ? 180 : side.X * 90);
    }
}
