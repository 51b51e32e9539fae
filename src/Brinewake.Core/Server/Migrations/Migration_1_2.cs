/*
 * Empties the equipment, renames ships and items, adds the recipes of the start equipment and
 * removes recipes whose item is unknown or is a ship.
 */
namespace Brinewake.Core.Server.Migrations;

sealed class Migration_1_2(MigrationData data) : AbstractProfileMigration(1, data)
{
    public override void Apply(ServerProfileData profile, string stored)
    {
        profile.equipmentMap = [];
        UpdateShipsId(profile);
        // Must precede the filter below, which looks recipes up by their new ids.
        UpdateItemsId(profile);
        var start = RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(ServerSimulator.StartEquipmentTag), profile);
        foreach (var unlock in start.craftDataTemplates ?? []) profile.AddCraftTemplate(unlock.ToCraftTemplate());
        profile.craftDataTemplates =
            [.. profile.craftDataTemplates.Where(recipe => Utils.TemplateIsExists(recipe.itemId!) && !ShipTemplateList.Contains(recipe.itemId))];
    }
}
