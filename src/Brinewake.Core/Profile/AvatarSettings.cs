namespace Brinewake.Core.Profile;

/// <summary>A picture that a player may choose for himself.</summary>
public sealed record AvatarSettings(string id, Sprite sprite);
