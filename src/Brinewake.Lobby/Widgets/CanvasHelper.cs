/*
 * Screen and world positions are first divided by the matching screen size, so that both go
 * through the same viewport conversion. A rectangle's position is instead taken into the surface's
 * local space.
 */
namespace Brinewake.Lobby.Widgets;

/// <summary>Converts positions to those on a surface, relative to its centre.</summary>
public static class CanvasHelper
{
    /// <summary>
    /// The viewport centre (0.5, 0.5) gives zero; x = 1 on a surface 800 wide gives 0.5 * 800 =
    /// 400.
    /// </summary>
    public static Vector3 ViewportToCanvasPosition(Surface canvas, Vector2 viewport) => new((viewport - new Vector2(0.5f)) * canvas.Rect.Size, 0);
    public static Vector3 ScreenToCanvasPosition(Surface canvas, Vector2 screen) => ViewportToCanvasPosition(canvas, screen / canvas.World.Ui.Screen);

    public static Vector3 WorldToCanvasPosition(Surface canvas, Vector3 world, Camera camera)
    {
        var seen = camera.ToScreen(world);
        return ViewportToCanvasPosition(canvas, new Vector2(seen.X, seen.Y) / camera.Screen);
    }

    public static Vector3 ScreenToCanvasPosition(this Rect rectTransform, Surface canvas) =>
        canvas.Object.ToLocal(rectTransform.Object.WorldPosition) - new Vector3(canvas.Rect.Size / 2, 0);
}
