namespace Brinewake.Lobby.Widgets;

/// <summary>Fills its parent, and scales its contents down if there is too little space for them, as with a larger interface size.</summary>
public sealed class Roomy : Component
{
    /// <summary>The size that the contents need, in units. Most were designed for a full screen.</summary>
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
