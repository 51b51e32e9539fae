namespace Brinewake.Engine.Interface;

/// <summary>The clipboard of a game without a window.</summary>
public sealed class PlainClipboard : IClipboard { public string Text { get; set; } = ""; }
