/*
 * Fills the panel from a profile each time it is enabled. The ship pictures are a fixed set of
 * slots, of which only as many are shown as the fleet has ships.
 */
namespace Brinewake.Lobby.Armada;

/// <summary>Shows an armada opponent with the ships of his fleet.</summary>
public sealed class ArmadaEnemyDescriptionPanel : Component
{
    const int ShipsInRow = 5;

    public required Image icon;
    public required Text enemyName, power, rating;
    /// <summary>Hidden for predefined fleets, which have no rating.</summary>
    public required SceneObject ratingPanel;
    public required SceneObject secondRow;
    public required Image[] ships;

    public void Enable(ProfileData profile)
    {
        Object.Active = true;
        icon.Sprite = ProfileAvatarSettings.GetAvatar(profile);
        enemyName.Value = profile.name;
        rating.Value = $"{profile.armada.rating}";
        ratingPanel.Active = profile.armada.rating > 0;
        // Entries of the shipyard that hold no ship id are skipped, and the build power of the
        // others is added up.
        power.Value = $"{profile.shipyard.OfType<string>().Sum(ship => profile.CalcBuildPowerForMM(ship, MMGamemode.Skirmish))}";
        // Five ships fit into the first row, so the second appears from the sixth.
        secondRow.Active = profile.ships.Count > ShipsInRow;
        for (var i = 0; i < ships.Length; i++)
        {
            var picture = ships[i];
            // The picture's parent is switched, so that the whole slot disappears with it.
            picture.Object.Parent!.Active = i < profile.ships.Count;
            if (i < profile.ships.Count) picture.ShowIcon(profile.ships[i].template);
        }
    }

    public void Disable() => Object.Active = false;
}
