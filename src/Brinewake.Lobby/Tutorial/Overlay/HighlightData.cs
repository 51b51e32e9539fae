namespace Brinewake.Lobby.Tutorial.Overlay;

public sealed record HighlightData(Rect rect, HighlightMask highlightMask, HighlightType highlightType)
{
    /// <summary>The hands or arrows that point at it, if any.</summary>
    public TutorialHighlight? highlight { get; set; }
}
