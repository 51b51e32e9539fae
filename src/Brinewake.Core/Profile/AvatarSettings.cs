namespace Brinewake.Core.Profile;

/// <summary>A portrait that the player can choose.</summary>
public sealed record AvatarSettings(string id, Sprite sprite);
