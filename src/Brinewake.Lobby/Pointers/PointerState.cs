namespace Brinewake.Lobby.Pointers;

/// <summary>One mouse button and the way of the mouse since it went down.</summary>
public sealed class PointerState(int button)
{
    Vector2 before;

    /// <summary>Went down, is held, was let go: in this frame.</summary>
    public bool down { get; private set; }
    public bool downed { get; private set; }
    public bool up { get; private set; }
    /// <summary>Let go without having been dragged.</summary>
    public bool click { get; private set; }
    public bool moving { get; private set; }
    /// <summary>Went down over the interface.</summary>
    public bool onGui { get; private set; }

    public Vector2 coord { get; private set; }
    public Vector2 start { get; private set; }
    /// <summary>Where it last clicked.</summary>
    public Vector2 final { get; private set; }
    /// <summary>From here back to where it went down.</summary>
    public Vector2 delta { get; private set; }
    public Vector2 frameDelta { get; private set; }

    internal void Update(Ui ui, float deadZone, bool claimed)
    {
        var wasHeld = down || downed;
        down = ui.PressedThisFrame && ui.Pointer.Button == button;
        downed = !down && ui.Held == button;
        up = wasHeld && !down && !downed;
        coord = ui.Pointer.Position / ui.Screen.X;
        click = up && !moving;
        if (down)
        {
            onGui = claimed || ui.Pointer.Over != null;
            start = before = coord;
        }
        if (click) final = coord;
        (delta, frameDelta, before) = down || downed ? (start - coord, coord - before, coord) : (delta, Vector2.Zero, coord);
        moving = downed && (moving || MathF.Abs(delta.X) > deadZone || MathF.Abs(delta.Y) > deadZone);
    }
}
