/*
 * Clears the active ship's repair time after a defeat, in the profile and in the response.
 */
namespace Brinewake.Core.Boosters;

/// <summary>The ship needs no repair after a defeat.</summary>
public sealed class ServerBoosterIronShell(BoosterTemplate template) : ServerBooster(template)
{
    public override bool CanBeUsed() => !isVictory;

    public override void Use()
    {
        if (profileData.ships?.FirstOrDefault(owned => owned.id == profileData.GetActiveShipId()) is not { } ship) return;
        ship.repairTime = 0;
        // Replaces the whole dictionary, so the answer lists this ship alone, with 0 for
        // undamaged.
        response.damagedShips = new() { [ship.id!] = 0 };
    }

    public override string[] GetBoosterValues() => [];
}
