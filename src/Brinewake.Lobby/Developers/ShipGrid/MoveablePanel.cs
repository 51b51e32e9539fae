namespace Brinewake.Lobby.Developers.ShipGrid;

/// <summary>A panel that can be moved with the middle mouse button and scaled with the wheel.</summary>
public sealed class MoveablePanel : Component
{
    const int Middle = 2;
    Vector2 before;

    public float scaleStep = 0.1f;

    protected override void OnFrame(float seconds)
    {
        var at = World.Ui.Pointer.Position;
        if (World.Ui.Held == Middle) Rect.Offset += (at - before) / Object.FindAbove<Surface>()!.Object.Scale.X;
        before = at;
        if (World.Ui.WheelTurn is var turn && turn != 0 && (Object.Scale.X > scaleStep || turn > 0))
            Object.Scale += new Vector3(scaleStep * turn, scaleStep * turn, 0);
    }
}
