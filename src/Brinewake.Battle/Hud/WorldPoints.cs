namespace Brinewake.Battle.Hud;

/// <summary>Positions parts of the interface over objects in the scene.</summary>
static class WorldPoints
{
    /// <summary>Moves an element, anchored at the bottom middle of its parent, over a point of the world.</summary>
    public static void Hang(Rect rect, Camera camera, Vector3 point) => rect.Offset = See(rect, camera, point);

    /// <summary>The offset at which the element would be over the point.</summary>
    public static Vector2 See(Rect rect, Camera camera, Vector3 point)
    {
        var (seen, room) = (camera.ToScreen(point), rect.Object.Parent!.Rect!.Size);
        return new((seen.X / camera.Screen.X - 0.5f) * room.X, seen.Y / camera.Screen.Y * room.Y);
    }
}
