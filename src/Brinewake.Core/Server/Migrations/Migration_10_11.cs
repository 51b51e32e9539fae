/*
 * Empties the equipment of all ships, refunds hull upgrades above the present maximum and renames
 * the battle pass id.
 */
namespace Brinewake.Core.Server.Migrations;

sealed class Migration_10_11(MigrationData data) : AbstractProfileMigration(10, data)
{
    public override bool NeedDeleteProfile(SimulatorProfileContainer container) => IsEarlyInTutorial(container);

    public override void Apply(ServerProfileData profile, string stored)
    {
        ClearEquipmentMaps(profile);
        UpdateShipUpgrades(profile);
        UpdateBattlePassId(profile);
    }
}
