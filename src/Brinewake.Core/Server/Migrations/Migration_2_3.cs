/*
 * Removes recipes, item upgrades and hull upgrades that no longer have a template or level, then
 * rebuilds the deck cells. The profile may already have been changed by an earlier step, while the
 * stored text stays as it was saved, so the former cell contents are read from that text.
 */
using Newtonsoft.Json.Linq;

namespace Brinewake.Core.Server.Migrations;

sealed class Migration_2_3(MigrationData data) : AbstractProfileMigration(2, data)
{
    public override void Apply(ServerProfileData profile, string stored)
    {
        profile.craftDataTemplates = [.. profile.craftDataTemplates.Where(recipe => Utils.TemplateIsExists(recipe.itemId!))];
        foreach (var id in profile.itemUpgrades.Keys.Where(id => !Utils.TemplateIsExists(id)).ToArray()) profile.itemUpgrades.Remove(id);
        foreach (var (id, upgrades) in profile.shipUpgrades.ToArray())
        {
            // Excess levels are dropped here without a refund, and a ship left with no upgrades
            // loses its entry.
            upgrades.RemoveAll(upgrade => upgrade > ShipTemplateList.Get(id).MaxUpgradeLevel);
            if (upgrades.Count == 0) profile.shipUpgrades.Remove(id);
        }
        var document = JObject.Parse(stored);
        // A document saved at version 1 is skipped, because the step before this one has emptied
        // its equipment.
        if ((int?)document["version"] == FromVersion) ConvertEquipment(profile, document);
    }

    /// <summary>Deck cells used to hold one item and now have two layers. Ships left without any cell are removed.</summary>
    static void ConvertEquipment(ServerProfileData profile, JObject document) => profile.ships = [.. profile.ships.Where(ship =>
    {
        // A ship without an equipment entry is kept; only one whose list ends up empty is removed.
        if (!profile.equipmentMap.TryGetValue(ship.id!, out var slots)) return true;
        var (template, upgrades) = (ShipTemplateList.Get(ship.templateId!), profile.GetShipUpgrades(ship.templateId!));
        // Closed cells go first, so their old items find no slot in ConvertItem and are ignored.
        slots.RemoveAll(slot => !ShipEquipmentFixer.IsOpen(template, upgrades, slot.Coords));
        foreach (var old in document["profile"]?["ship_equipment_map"]?[ship.id!] ?? new JArray()) ConvertItem(slots, old);
        return slots.Count > 0;
    })];

    static void ConvertItem(List<ShipSlotInfo> slots, JToken old)
    {
        if (slots.Find(slot => slot.row == (int?)old["row"] && slot.column == (int?)old["column"]) is not { } slot) return;
        var id = (string?)old["item_id"] ?? "";
        // An unknown item takes its whole cell with it. Equipment gets two fresh layers and is
        // placed on its target layer; other templates leave the cell untouched.
        if (!Utils.TemplateIsExists(id)) slots.Remove(slot);
        else if (Utils.GetTemplateById(id) is AbstractEquipmentTemplate item)
        {
            slot.itemsTemplateId = new string?[2];
            slot.Additem(item.TargetLayer, id);
        }
    }
}
