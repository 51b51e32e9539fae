/*
 * Calls UnlockShip for the template of each owned ship that the profile may unlock; ships with an
 * unknown template are passed over.
 */
namespace Brinewake.Core.Server.Migrations;

sealed class Migration_7_8(MigrationData data) : AbstractProfileMigration(7, data)
{
    public override bool NeedDeleteProfile(SimulatorProfileContainer container) => false;

    public override void Apply(ServerProfileData profile, string stored)
    {
        foreach (var ship in profile.ships)
            if (ShipTemplateList.TryGetValue(ship.templateId, out var template) && profile.ShipCanBeUnlocked(template))
                profile.UnlockShip(template.id);
    }
}
