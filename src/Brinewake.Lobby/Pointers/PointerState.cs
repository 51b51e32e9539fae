namespace Brinewake.Lobby.Pointers;

/// <summary>The state of one mouse button and the movement of the mouse since it was pressed.</summary>
public sealed class PointerState(int button)
{
    Vector2 before;

    /// <summary>"down" is true in the frame of the press, "downed" while the button is held, "up" in the frame of the release.</summary>
    public bool down { get; private set; }
    public bool downed { get; private set; }
    public bool up { get; private set; }
    /// <summary>Released without having been dragged.</summary>
    public bool click { get; private set; }
    public bool moving { get; private set; }
    /// <summary>Whether the press began over the interface.</summary>
    public bool onGui { get; private set; }

    public Vector2 coord { get; private set; }
    public Vector2 start { get; private set; }
    /// <summary>The position of the last click.</summary>
    public Vector2 final { get; private set; }
    /// <summary>From the current position to that of the press.</summary>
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
