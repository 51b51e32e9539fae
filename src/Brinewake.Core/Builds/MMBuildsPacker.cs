/*
 * Turns ships of a profile into one text of seven parts. PackShip makes a BuildData for each ship,
 * and Pack joins the same field of all ships with BuildPartsDelimiter, so a ship keeps its
 * position in those parts even where its text is empty. The item upgrades are the exception: they
 * form one list for all ships, gathered in usedItemsId while the ships are packed.
 */
namespace Brinewake.Core.Builds;

/// <summary>
/// Packs ships into one text for the server: template ids|decks|hull upgrades|item upgrades|captains|levels|gear, with &amp; between ships.
/// </summary>
public static class MMBuildsPacker
{
    const char BuildPartsDelimiter = '&';

    public readonly record struct BuildData(string shipTemplateId, string shipUpgrades, string equipment, string captain,
        string shipLevel, string shipGear);

    public static string Pack(ProfileData profile, IEnumerable<string> shipsId)
    {
        var usedItemsId = new SortedSet<string>(StringComparer.Ordinal);
        // ToList packs the ships at once; usedItemsId is complete only after that.
        var ships = shipsId.Select(id => PackShip(profile, profile.GetShip(id)!, usedItemsId)).ToList();
        return string.Join('|',
            Part(ship => ship.shipTemplateId),
            Part(ship => ship.equipment),
            Part(ship => ship.shipUpgrades),
            string.Join(',', usedItemsId.Select(id => $"{id}:{profile.GetItemUpgradeInfo(id).SerializeForTable()}")),
            Part(ship => ship.captain),
            Part(ship => ship.shipLevel),
            Part(ship => ship.shipGear));

        string Part(Func<BuildData, string> part) => string.Join(BuildPartsDelimiter, ships.Select(part));
    }

    static BuildData PackShip(ProfileData profile, ShipData ship, SortedSet<string> usedItemsId)
    {
        var captain = ship.captain.Length == 0 ? null : profile.GetCaptain(ship.captain);
        var captainCrewId = ship.captain.Length == 0 ? "" : CaptainTemplateList.Get(ship.captain).crewTemplateId;
        var entries = new List<string>();
        foreach (var slot in ship.slots)
            for (var layer = 0; layer < slot.LayersCount; layer++)
            {
                if (slot.Item(layer) is not { } item) continue;
                // The captain's own sailor is written as the placeholder and adds no item upgrade.
                if (item == captainCrewId) item = EquipmentTemplate.CAPTAIN_SLOT;
                else usedItemsId.Add(item);
                entries.Add($"{slot.coords.x}-{slot.coords.y}-{item}-{layer}");
            }
        // BuildData takes its texts by position, with upgrades before equipment, so a swap would
        // still compile. The entries are sorted as text, which puts 10-0 before 2-0.
        return new(
            ship.templateId,
            string.Join(',', profile.GetShipUpgrades(ship.templateId)),
            string.Join(',', entries.Order(StringComparer.Ordinal)),
            captain == null ? "" : $"{captain.templateId},{captain.upgradeLevel}",
            profile.GetShipUpgradeData(ship.templateId).level.ToString(),
            string.Join(',', ship.gear.Values.Select(profile.GetShipGear).OfType<ShipGearData>().Select(gear => gear.templateId)));
    }
}
