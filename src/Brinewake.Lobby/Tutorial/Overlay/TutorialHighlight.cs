/*
 * Init switches on the arrows that the mask names and remembers where each one rests. Follow then
 * lays this object over the target's bounds, once immediately and again in each late frame. It
 * also makes the arrows swing and the hand change its picture, both by real time.
 */
namespace Brinewake.Lobby.Tutorial.Overlay;

/// <summary>Hands or arrows that point at an element from the chosen sides, and follow it when it moves.</summary>
public sealed class TutorialHighlight : Component
{
    const float BeckonEvery = 1.2f, BeckonWay = 8, PicturesPerSecond = 10;

    HighlightData? data;
    (Rect Arrow, Vector2 Place, Vector2 Away)[] shown = [];

    public SceneObject? topArrow, rightArrow, bottomArrow, leftArrow;
    /// <summary>The images of a hand, and the pictures with which it taps.</summary>
    public Image[] hand = [];
    public Sprite[] frames = [];

    public void Init(HighlightData data)
    {
        this.data = data;
        (SceneObject? Arrow, HighlightMask Side, Vector2 Away)[] all =
        [
            (topArrow, HighlightMask.Top, Vector2.UnitY), (rightArrow, HighlightMask.Right, Vector2.Normalize(new(1, -1))),
            (bottomArrow, HighlightMask.Bottom, -Vector2.UnitY), (leftArrow, HighlightMask.Left, -Vector2.UnitX),
        ];
        foreach (var (arrow, side, _) in all) if (arrow != null) arrow.Active = data.highlightMask.HasFlag(side);
        // The resting offsets are stored because Follow sets each arrow to rest plus swing. Adding
        // to the current offset would make the arrows drift.
        shown = [.. all.Where(one => one.Arrow is { Active: true }).Select(one => (one.Arrow!.Rect!, one.Arrow.Rect!.Offset, one.Away))];
        Follow();
    }

    protected override void OnLateFrame(float seconds) => Follow();

    void Follow()
    {
        // A target that has been destroyed leaves the highlight where it was.
        if (data is not { rect.Object: { } target } || !target.Exists()) return;
        var layer = Object.Parent!;
        var (low, high) = data.rect.SeenOn(layer).Bounds;
        (Rect.Width, Rect.Height) = (high.X - low.X, high.Y - low.Y);
        // The centre is converted to a distance from the layer's pivot. With a pivot of (0.5, 0.5)
        // the correction is zero.
        Rect.Offset = (low + high) / 2 - (new Vector2(0.5f) - layer.Rect!.Pivot) * layer.Rect.Size;
        // The sine is mapped from -1..1 to 0..8, so arrows move away from the target and back,
        // never into it. After 0.3 of 1.2 seconds the way is 8, after 0.9 it is 0.
        var way = World.Display.ReducedMotion ? 0 : (1 + MathF.Sin((float)(World.RealTime % BeckonEvery) / BeckonEvery * MathF.Tau)) / 2 * BeckonWay;
        foreach (var (arrow, place, away) in shown) arrow.Offset = place + away * way;
        foreach (var image in hand) image.Sprite = frames[World.Display.ReducedMotion ? 0 : (int)(World.RealTime * PicturesPerSecond % frames.Length)];
    }
}
