namespace Brinewake.Engine.Interface;

/// <summary>Text shared with other programs.</summary>
public interface IClipboard { string Text { get; set; } }
