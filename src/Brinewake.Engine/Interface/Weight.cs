namespace Brinewake.Engine.Interface;

/// <summary>Font weights: running text, second lines, everything else.</summary>
public enum Weight : byte { Medium, Bold, Black }
