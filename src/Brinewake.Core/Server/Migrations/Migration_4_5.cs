/*
 * Renames ships first, because upgrade limits and deck checks find templates by the new ids.
 */
namespace Brinewake.Core.Server.Migrations;

sealed class Migration_4_5(MigrationData data) : AbstractProfileMigration(4, data)
{
    public override void Apply(ServerProfileData profile, string stored)
    {
        UpdateShipsId(profile);
        UpdateShipUpgrades(profile);
        FixShipsEquipment(profile);
    }
}
