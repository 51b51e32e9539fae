namespace Brinewake.Lobby.Modes.Briefing;

/// <summary>A captain before the fight, and what he brings into it.</summary>
public sealed class CaptainPlate : Component
{
    PlayerInfo Captain => field ??= Object.Get<PlayerInfo>()!;

    public required Text level, hull, guns, crew;
    public required SceneObject levelDisc;

    public void Show(ProfileData profile, Ship ship)
    {
        Captain.SetupText(profile.name, $"{profile.skirmishRating}");
        Captain.SetupAvatar(ProfileAvatarSettings.GetAvatar(profile.avatarId), false);
        // Opponents that the game has written have no level of their own.
        levelDisc.Active = !ship.IsEnemy || profile.level > 1;
        (level.Value, hull.Value, guns.Value, crew.Value) = ($"{profile.level}", ship.TotalHp.FormatNumber(0), $"{ship.Weapons.Count}", $"{ship.Crew.Count}");
    }
}
