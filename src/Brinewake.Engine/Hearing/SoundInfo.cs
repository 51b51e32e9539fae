namespace Brinewake.Engine.Hearing;

/// <summary>What the game needs to know about a sound to tell when it ends.</summary>
public sealed record SoundInfo(float Seconds, bool Loop = false, string Category = SoundFiles.SoundCategory);
