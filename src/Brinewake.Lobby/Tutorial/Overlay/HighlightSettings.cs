namespace Brinewake.Lobby.Tutorial.Overlay;

/// <summary>Whether an object is highlighted, and what points at it.</summary>
public sealed record HighlightSettings
{
    public bool highlight;
    public HighlightType type;
    public HighlightMask highlightPos;
}
