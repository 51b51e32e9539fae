/*
 * Puts the build power of two profiles side by side, as numbers and as growth shares of at least
 * 1.
 */
namespace Brinewake.Lobby.Briefing;

/// <summary>Compares the power of two ships in a shared bar.</summary>
public sealed class PowerBar : Component
{
    public required Text ownPower, enemyPower;
    public required Rect ownShare, enemyShare;

    public void Show(ProfileData player, ProfileData enemy)
    {
        // The enemy's power is taken for the first ship in his list, so that list must not be
        // empty.
        var (own, other) = (player.CalcBuildPowerForMM(MMGamemode.Client), enemy.CalcBuildPowerForMM(enemy.ships[0].id, MMGamemode.Client));
        (ownPower.Value, enemyPower.Value) = ($"{own}", $"{other}");
        (ownShare.Grow, enemyShare.Grow) = (Math.Max(1, own), Math.Max(1, other));
    }
}
