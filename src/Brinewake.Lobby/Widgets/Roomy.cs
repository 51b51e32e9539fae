namespace Brinewake.Lobby.Widgets;

/// <summary>
/// Fills its parent, and shows what is inside smaller where that offers less room than it needs: when a player has chosen a larger interface.
/// </summary>
public sealed class Roomy : Component
{
    /// <summary>Width and height, in units. Most were drawn for the whole screen of the design.</summary>
    public Vector2 needs = new(1920, 1080);
    Vector2 room;

    protected override void OnLateFrame(float seconds)
    {
        if (Object.Parent!.Rect!.Size is var now && now == room) return;
        room = now;
        var scale = MathF.Min(1, MathF.Min(room.X / needs.X, room.Y / needs.Y));
        Object.Scale = new(scale, scale, 1);
        var more = room * (1 - 1 / scale) / 2;
        Rect.Margin = new(more.X, more.Y, more.X, more.Y);
    }
}
