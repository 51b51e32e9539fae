namespace Brinewake.Lobby.Briefing;

/// <summary>A captain before the fight, and what he brings into it.</summary>
public sealed class CaptainPlate : Component
{
    PlayerInfo Captain => field ??= Object.Get<PlayerInfo>()!;

    public required Text level, hull, guns, crew;
    /// <summary>Trophies count only where they can be won.</summary>
    public bool isRated = true;

    public void Show(ProfileData profile, Ship ship)
    {
        Captain.SetupText(profile.name, isRated ? $"{profile.skirmishRating}" : "");
        Captain.SetupAvatar(ProfileAvatarSettings.GetAvatar(profile), false);
        (level.Value, hull.Value, guns.Value, crew.Value) =
            ($"{ship.OwnerLevel}", ship.TotalHp.FormatNumber(0), $"{ship.Weapons.Count}", $"{ship.Crew.Count}");
    }
}
