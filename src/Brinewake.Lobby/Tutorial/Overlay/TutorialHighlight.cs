namespace Brinewake.Lobby.Tutorial.Overlay;

/// <summary>Hands or arrows around something, wherever it goes. They beckon.</summary>
public sealed class TutorialHighlight : Component
{
    const float BeckonEvery = 1.2f, BeckonWay = 8;

    HighlightData? data;

    public SceneObject? topArrow, rightArrow, bottomArrow, leftArrow;

    IEnumerable<(SceneObject? Arrow, HighlightMask Side, Vector2 Away)> Arrows =>
    [
        (topArrow, HighlightMask.Top, Vector2.UnitY), (rightArrow, HighlightMask.Right, Vector2.Normalize(new(1, -1))),
        (bottomArrow, HighlightMask.Bottom, -Vector2.UnitY), (leftArrow, HighlightMask.Left, -Vector2.UnitX),
    ];

    public void Init(HighlightData data)
    {
        this.data = data;
        foreach (var (arrow, side, _) in Arrows) if (arrow != null) arrow.Active = data.highlightMask.HasFlag(side);
        Follow();
    }

    protected override void OnLateFrame(float seconds) => Follow();

    void Follow()
    {
        if (data is not { rect.Object: { } target } || !target.Exists()) return;
        var layer = Object.Parent!;
        var (low, high) = data.rect.SeenOn(layer).Bounds;
        (Rect.Width, Rect.Height) = (high.X - low.X, high.Y - low.Y);
        Rect.Offset = (low + high) / 2 - (new Vector2(0.5f) - layer.Rect!.Pivot) * layer.Rect.Size;
        var way = World.Display.Calm ? 0 : (1 + MathF.Sin((float)(World.RealTime % BeckonEvery) / BeckonEvery * MathF.Tau)) / 2 * BeckonWay;
        foreach (var (arrow, _, away) in Arrows) if (arrow is { Active: true, Rect: { } rect }) rect.Offset = away * way;
    }
}
