namespace Brinewake.Core.Profile;

/// <summary>The pictures of players and opponents.</summary>
public static class ProfileAvatarSettings
{
    const string DefaultAvatar = "avatar0";
    const int AvatarsCount = 12;

    /// <summary>Those a player may choose from.</summary>
    public static IReadOnlyList<AvatarSettings> GetAvailableAvatars() =>
        [.. Enumerable.Range(0, AvatarsCount).Select(number => "avatar" + number).Select(id => new AvatarSettings(id, GetAvatar(id)))];

    /// <summary>An id that has no picture of its own shows somebody of the story or an ordinary captain (models/pictures.json).</summary>
    public static Sprite GetAvatar(string? id) => new("avatars/" + (string.IsNullOrEmpty(id) ? DefaultAvatar : id));

    /// <summary>For opponents whom chance has made.</summary>
    public static string GenerateRandomSkirmishAvatarId() => "skirmish_" + World.Current.Random.Engine.Range(0, 6);
    /// <summary>There is one picture so far, whoever the opponent is.</summary>
    public static string GenerateRandomPredefinedAvatarId(int seed) => "predefined_0";

    public static void FixAvatarSizeForCampaign(Rect avatar) => avatar.Object.Scale = new(1.4f, 1.4f, 1);
}
