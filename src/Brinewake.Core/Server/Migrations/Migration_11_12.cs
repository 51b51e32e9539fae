/*
 * Unlocks premium on a battle pass whose id is exactly season4_ if the purchases include
 * bp_premium, and leaves other profiles unchanged.
 */
namespace Brinewake.Core.Server.Migrations;

sealed class Migration_11_12(MigrationData data) : AbstractProfileMigration(11, data)
{
    public override bool NeedDeleteProfile(SimulatorProfileContainer container) => false;

    public override void Apply(ServerProfileData profile, string stored)
    {
        if (profile.battlePass is { id: "season4_" } pass && Array.Exists(profile.purchases, purchase => purchase.shopId == "bp_premium"))
            pass.UnlockPremium();
    }
}
