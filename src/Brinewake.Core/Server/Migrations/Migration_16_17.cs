/*
 * Turns empty shipyard entries into a count and puts the limited slots in front, reversed: a, b
 * and c, d give b, a, c, d.
 */
namespace Brinewake.Core.Server.Migrations;

sealed class Migration_16_17(MigrationData data) : AbstractProfileMigration(16, data)
{
    public override void Apply(ServerProfileData profile, string stored)
    {
        // Must run before the next statement, which drops the empty entries.
        profile.emptyShipSlots += profile.shipyard.Count(string.IsNullOrEmpty);
        profile.shipyard = [.. profile.limitedShipyard.slots.Reverse().Select(slot => slot.shipId),
            .. profile.shipyard.Where(id => !string.IsNullOrEmpty(id))];
    }
}
