/*
 * Turns avatar ids into sprites and enlarges avatars for the campaign.
 */
namespace Brinewake.Lobby.Progression;

/// <summary>The pictures of players and opponents.</summary>
public static class ProfileAvatarSettings
{
    const string DefaultAvatar = "avatar0";

    /// <summary>
    /// Null and empty ids both give "avatars/avatar0".
    /// </summary>
    public static Sprite GetAvatar(string? id) => new("avatars/" + (string.IsNullOrEmpty(id) ? DefaultAvatar : id));

    /// <summary>
    /// Sets the scale instead of multiplying it, so repeated calls change nothing more.
    /// </summary>
    public static void FixAvatarSizeForCampaign(Rect avatar) => avatar.Object.Scale = new(1.4f, 1.4f, 1);
}
