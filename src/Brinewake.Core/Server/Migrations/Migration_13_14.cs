/*
 * Grants captain_tutorial to profiles for which the captains function is already available, and
 * leaves the rest as they are.
 */
namespace Brinewake.Core.Server.Migrations;

sealed class Migration_13_14(MigrationData data) : AbstractProfileMigration(13, data)
{
    public override bool NeedDeleteProfile(SimulatorProfileContainer container) => false;

    public override void Apply(ServerProfileData profile, string stored)
    {
        if (profile.IsFunctionAvailable(Functions.Captains)) profile.AddCaptain("captain_tutorial", 1);
    }
}
