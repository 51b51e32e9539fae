namespace Brinewake.Engine.Interface;

/// <summary>The root of an interface: flat on the screen, or lying in the world as a deck grid does, then seen through its camera.</summary>
public sealed class Surface : Widget
{
    /// <summary>Units that every window shows at least. A wider one shows more, at the same scale.</summary>
    public Vector2 Units { get; set; } = new(1920, 1080);
    public int Order { get; set; }
    public Camera? Camera { get; set; }

    internal override void Attached() => Object.AddRect().Pivot = Vector2.Zero;
    protected internal override void OnEnabled()
    {
        World.Ui.Surfaces.Insert(World.Ui.Surfaces.FindLastIndex(s => s.Order <= Order) + 1, this);
        Fit();
        Rect.Touch();
    }
    protected internal override void OnDisabled() => World.Ui.Surfaces.Remove(this);

    internal void Fit()
    {
        if (Camera != null) return;
        var screen = World.Ui.Screen;
        var scale = Math.Min(screen.X / Units.X, screen.Y / Units.Y) * World.Ui.Size;
        Object.Scale = new(scale, scale, 1);
        (Rect.Width, Rect.Height) = (screen.X / scale, screen.Y / scale);
    }

    public Vector2 ToScreen(Vector3 point) => Camera?.ToScreen(point) is { } seen ? new(seen.X, seen.Y) : new(point.X, point.Y);

    /// <summary>Where the line of sight through a screen point meets the surface; null when it never does.</summary>
    public Vector3? FromScreen(Vector2 point)
    {
        if (Camera == null) return Object.ToLocal(new(point, 0));
        var (from, along) = Camera.Ray(point);
        var start = Object.ToLocal(from);
        var way = Object.ToLocal(from + along) - start;
        return MathF.Abs(way.Z) < 1e-6f ? null : start - way * (start.Z / way.Z);
    }
}
