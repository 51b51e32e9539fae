namespace Brinewake.Core.Profile;

/// <summary>Portraits of players and opponents.</summary>
public static class ProfileAvatarSettings
{
    const string DefaultAvatar = "avatar0", WrittenOpponent = "predefined_0";
    const int AvatarsCount = 12;

    [Shared("a table of faces")]
    static readonly string[] writtenFaces = ["rivals/barnaby", "rivals/twins", "rivals/winifred", "clerk", "rivals/cutlass_club", "rivals/carol",
        "rivals/false_quill", "rivals/sid", "rivals/mortar", "rivals/phil", "rivals/grubb", "rivals/cousin"];

    /// <summary>The portraits that a player can choose.</summary>
    public static IReadOnlyList<AvatarSettings> GetAvailableAvatars() =>
        [.. Enumerable.Range(0, AvatarsCount).Select(number => "avatar" + number).Select(id => new AvatarSettings(id, GetAvatar(id)))];

    /// <summary>Ids without a portrait of their own are mapped to a story character or an ordinary captain (models/pictures.json).</summary>
    public static Sprite GetAvatar(string? id) => new("avatars/" + (string.IsNullOrEmpty(id) ? DefaultAvatar : id));

    /// <summary>All predefined opponents share one avatar id, so each gets a face by name.</summary>
    public static Sprite GetAvatar(ProfileData profile)
    {
        if (profile.avatarId != WrittenOpponent) return GetAvatar(profile.avatarId);
        for (var i = 0; i < writtenFaces.Length; i++)
            if (ServerSimulator.GetPredefinedEnemyName(i) == profile.name) return GetAvatar(writtenFaces[i]);
        // The name may be stored in another language; it then always gets the same face, though not necessarily its own.
        return GetAvatar(profile.name is { Length: > 0 } name
            ? writtenFaces[(name[0] + name[^1] + name.Length) % writtenFaces.Length] : WrittenOpponent);
    }

    /// <summary>For randomly generated opponents.</summary>
    public static string GenerateRandomSkirmishAvatarId() => "skirmish_" + World.Current.Random.Engine.Range(0, 6);
    public static string GenerateRandomPredefinedAvatarId(int seed) => WrittenOpponent;

    /// <summary>Portraits of the campaign are enlarged. They grow from the hat, since its top would be cut off otherwise.</summary>
    public static void FixAvatarSizeForCampaign(Rect avatar) => (avatar.Pivot, avatar.Object.Scale) = (new(0.5f, 0.85f), new(1.4f, 1.4f, 1));
}
