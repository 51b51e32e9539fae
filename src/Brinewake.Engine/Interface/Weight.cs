namespace Brinewake.Engine.Interface;

/// <summary>How heavy letters are: running text, second lines, everything else.</summary>
public enum Weight : byte { Medium, Bold, Black }
