namespace Brinewake.Lobby.Tutorial.Overlay;

/// <summary>At which sides something points at the lit object.</summary>
[Flags]
public enum HighlightMask { None = 0, Top = 1, Right = 2, Bottom = 4, Left = 8 }
