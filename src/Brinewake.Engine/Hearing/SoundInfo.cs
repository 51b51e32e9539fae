namespace Brinewake.Engine.Hearing;

/// <summary>What the game must know of a sound to tell when it has ended.</summary>
public sealed record SoundInfo(float Seconds, bool Loop = false, string Category = "Sound");
