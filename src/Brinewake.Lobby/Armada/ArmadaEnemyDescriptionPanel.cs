namespace Brinewake.Lobby.Armada;

/// <summary>Who waits at a place of the armada's chart.</summary>
public sealed class ArmadaEnemyDescriptionPanel : Component
{
    public required Image icon;
    public required Text enemyName, power, rating;

    public void Enable(ProfileData profile)
    {
        Object.Active = true;
        icon.Sprite = ProfileAvatarSettings.GetAvatar(profile.avatarId);
        enemyName.Value = profile.name;
        rating.Value = $"{profile.armada.rating}";
        power.Value = $"{profile.shipyard.OfType<string>().Sum(ship => profile.CalcBuildPowerForMM(ship, MMGamemode.Skirmish))}";
    }

    public void Disable() => Object.Active = false;
}
