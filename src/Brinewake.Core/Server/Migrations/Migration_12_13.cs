/*
 * Renames the completed skirmish leagues and drops those whose new id is empty; nothing else
 * changes.
 */
namespace Brinewake.Core.Server.Migrations;

sealed class Migration_12_13(MigrationData data) : AbstractProfileMigration(12, data)
{
    public override bool NeedDeleteProfile(SimulatorProfileContainer container) => false;

    public override void Apply(ServerProfileData profile, string stored) => UpdateSkirmishLeagues(profile);
}
