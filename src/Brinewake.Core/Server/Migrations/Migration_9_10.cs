/*
 * Adds the default captain to the profile, and assigns it to all ships if the captains function is
 * not yet available.
 */
namespace Brinewake.Core.Server.Migrations;

sealed class Migration_9_10(MigrationData data) : AbstractProfileMigration(9, data)
{
    public override bool NeedDeleteProfile(SimulatorProfileContainer container) => IsEarlyInTutorial(container);

    public override void Apply(ServerProfileData profile, string stored)
    {
        profile.AddCaptain(GameParameters.defaultCaptain, 1);
        if (!profile.IsFunctionAvailable(Functions.Captains)) SetDefaultCaptains(profile);
    }
}
