namespace Brinewake.Lobby.Tutorial.Overlay;

/// <summary>The sides from which a hand or an arrow points at the highlighted object.</summary>
[Flags]
public enum HighlightMask { None = 0, Top = 1, Right = 2, Bottom = 4, Left = 8 }
