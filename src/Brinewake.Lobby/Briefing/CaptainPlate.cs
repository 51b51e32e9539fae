namespace Brinewake.Lobby.Briefing;

/// <summary>A player before the battle, with the main values of his ship.</summary>
public sealed class CaptainPlate : Component
{
    PlayerInfo Captain => field ??= Object.Get<PlayerInfo>()!;

    public required Text level, hull, guns, crew;
    /// <summary>Whether the rating is shown, which only matters in rated battles.</summary>
    public bool isRated = true;

    public void Show(ProfileData profile, Ship ship)
    {
        Captain.SetupText(profile.name, isRated ? $"{profile.skirmishRating}" : "");
        Captain.SetupAvatar(ProfileAvatarSettings.GetAvatar(profile), false);
        (level.Value, hull.Value, guns.Value, crew.Value) =
            ($"{ship.OwnerLevel}", ship.TotalHp.FormatNumber(0), $"{ship.Weapons.Count}", $"{ship.Crew.Count}");
    }
}
