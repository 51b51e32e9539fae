/*
 * Rebuilds the shipyard from the ids of the owned ships if the two differ in length; otherwise its
 * order and content stay.
 */
namespace Brinewake.Core.Server.Migrations;

sealed class Migration_17_18(MigrationData data) : AbstractProfileMigration(17, data)
{
    public override bool NeedDeleteProfile(SimulatorProfileContainer container) => IsEarlyInTutorial(container);

    public override void Apply(ServerProfileData profile, string stored)
    {
        if (profile.ships.Length != profile.shipyard.Length) profile.shipyard = [.. profile.ships.Select(ship => ship.id)];
    }
}
