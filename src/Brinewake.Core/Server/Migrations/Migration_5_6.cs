/*
 * Renames items in recipes, fragments and upgrades, empties the equipment maps and clears the
 * abilities of each item upgrade.
 */
namespace Brinewake.Core.Server.Migrations;

sealed class Migration_5_6(MigrationData data) : AbstractProfileMigration(5, data)
{
    public override void Apply(ServerProfileData profile, string stored)
    {
        UpdateItemsId(profile);
        UpdateItemUpgrades(profile);
        ClearEquipmentMaps(profile);
        foreach (var upgrade in profile.itemUpgrades.Values) upgrade.abilities.Clear();
    }
}
