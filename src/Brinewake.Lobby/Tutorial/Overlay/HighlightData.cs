namespace Brinewake.Lobby.Tutorial.Overlay;

/// <summary>One object that is lit up.</summary>
public sealed record HighlightData(Rect rect, HighlightMask highlightMask, HighlightType highlightType)
{
    /// <summary>What points at it, if anything does.</summary>
    public TutorialHighlight? highlight { get; set; }
}
