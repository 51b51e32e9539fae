/*
 * Adds hard cash by level, shifts two avatar ids and refits the decks.
 */
namespace Brinewake.Core.Server.Migrations;

sealed class Migration_6_7(MigrationData data) : AbstractProfileMigration(6, data)
{
    public override bool NeedDeleteProfile(SimulatorProfileContainer container) => IsEarlyInTutorial(container);

    public override void Apply(ServerProfileData profile, string stored)
    {
        // The second term loses its fraction: level 10 gives 10 + 7 = 17.
        profile.hardCash += profile.level + (int)(profile.level * 0.75f);
        // One switch keeps avatar6 from moving on to avatar4.
        profile.avatarId = profile.avatarId switch { "avatar5" => "avatar4", "avatar6" => "avatar5", var avatar => avatar };
        FixShipsEquipment(profile);
    }
}
