/*
 * Turns the text of a build into deck slots, a captain and item upgrades, and writes those fields
 * back as comma-separated text. ReadData and UpdateItemUpgrades call the parsers, which are static
 * and change no build themselves; the Serialize methods read the fields of one build. Unknown
 * items, misfits and wrong captains are reported through a flag, a null or the log, while text
 * that is not a number makes Number throw.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Newtonsoft.Json;

namespace Brinewake.Core.Builds;

/// <summary>Parses the text form of builds, both in the tables and online.</summary>
public sealed partial class EquipmentTemplate
{
    /// <summary>Reads "row-column-item-layer" entries. Those that do not fit the ship's deck are left out.</summary>
    public static List<ShipSlotInfo> ParseEquipmentString(string shipTemplateId, string buildId, IEnumerable<string> entries, out bool isBroken)
    {
        var ship = ShipTemplateList.Get(shipTemplateId);
        var map = new List<ShipSlotInfo>();
        isBroken = false;
        foreach (var entry in entries)
        {
            var parts = entry.Split('-');
            // A dash inside an item id or a negative coordinate gives more than four parts, so the
            // entry counts as broken.
            if (parts.Length != 4 || ShapeOf(parts[2], buildId) is not { } shape)
            {
                isBroken = true;
                continue;
            }
            var at = new Vector2Int(Number(parts[0]), Number(parts[1]));
            // Each cell the shape covers from this position must be a slot of the ship, not just
            // the first one.
            if (Array.TrueForAll(ShapeHelper.ToEquipSlotOffsets(shape), offset => ship.GetSlot(at.x + offset.x, at.y + offset.y) != null))
                Place(map, at, parts[2], Number(parts[3]));
            else isBroken = true;
        }
        return map;
    }

    static Shape? ShapeOf(string item, string buildId)
    {
        // The placeholder has no template to take a shape from, so it gets a single shape here,
        // before the lookup that would log it as unknown.
        if (item == CAPTAIN_SLOT) return Shape.Square;
        if (Utils.TemplateIsExists(item) && Utils.GetTemplateById(item) is AbstractEquipmentTemplate template) return template.shape;
        World.Current.Log.Warn($"Несуществующий предмет {item} у шаблона [{buildId}].");
        return null;
    }

    static void Place(List<ShipSlotInfo> map, Vector2Int at, string item, int layer)
    {
        // Entries with equal coordinates share one slot object and differ by layer: "2-1-a-0" and
        // "2-1-b-1" give one slot with two items.
        var slot = map.Find(slot => slot.Coords == at);
        if (slot == null) map.Add(slot = new(at, new string?[2]));
        slot.Additem(layer, item);
    }

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    public static Vector2Int ParseCaptainSlot(IEnumerable<ShipSlotInfo> map) => Utils.FindCurrentCaptainSlot(map)?.Coords ?? CAPTAIN_ERROR_COORDS;

    /// <summary>Reads "id,level".</summary>
    public static bool TryParseCaptain(string? text, out CaptainInfo? captain)
    {
        captain = null;
        if (string.IsNullOrEmpty(text)) return false;
        var parts = text.Split(',');
        var log = World.Current.Log;
        // The order matters: the level check needs both the template found here and a second part
        // to read.
        if (!CaptainTemplateList.TryGetValue(parts[0], out var template)) log.Error("Wrong captain id " + parts[0]);
        else if (parts.Length < 2) log.Error($"The captain {parts[0]} has no level.");
        else if (Number(parts[1]) is var level && (level < 1 || level > template.MaximumUpgradeLevel))
            log.Error($"Wrong captain level {parts[0]}. Level: {level}");
        else captain = new(parts[0], level);
        return captain != null;
    }

    /// <summary>
    /// Reads "item:level-level/ability,item:level", where the second level is the one at which the ability was chosen. Old builds contain JSON
    /// instead.
    /// </summary>
    public static Dictionary<string, ItemUpgradeInfo> ParseItemUpgrades(string? text, out bool oldFormat)
    {
        // Null and empty text do not match this pattern, so they count as the new format.
        oldFormat = text is ['{' or '"', ..];
        if (string.IsNullOrEmpty(text)) return [];
        if (oldFormat) return ParseOldItemUpgrades(text);
        var upgrades = new Dictionary<string, ItemUpgradeInfo>();
        // Splitting at both signs makes keys and values alternate: "a:3,b:1" becomes a, 3, b, 1. A
        // key without a value or a repeated item throws.
        var parts = text.Split(',', ':');
        for (var i = 0; i < parts.Length; i += 2) upgrades.Add(parts[i], ItemUpgradeInfo.Deserialize(parts[i + 1]));
        return upgrades;
    }

    static Dictionary<string, ItemUpgradeInfo> ParseOldItemUpgrades(string text)
    {
        // Doubled quotes shrink to one first, so that exactly one is left at each end for the next
        // step to cut off.
        text = QuoteRuns().Replace(text, "\"");
        if (text[0] == '"') text = text[1..^1];
        return JsonConvert.DeserializeObject<Dictionary<string, ItemUpgradeInfo>>(text)!;
    }

    [GeneratedRegex("\"+")] private static partial Regex QuoteRuns();

    public string SerializeEquipment()
    {
        // The index in a slot's array is the layer. The placeholder is filtered out because it is
        // appended below from captainSlotCoords.
        var entries = equipmentMap.SelectMany(slot => slot.itemsTemplateId!.Select((item, layer) => (slot.Coords, item, layer)))
            .Where(entry => !string.IsNullOrEmpty(entry.item) && entry.item != CAPTAIN_SLOT)
            .Select(entry => $"{entry.Coords.x}-{entry.Coords.y}-{entry.item}-{entry.layer}");
        if (captainSlotCoords != CAPTAIN_ERROR_COORDS)
            entries = entries.Append($"{captainSlotCoords.x}-{captainSlotCoords.y}-{CAPTAIN_SLOT}-{CrewTemplateList.First().TargetLayer}");
        return string.Join(',', entries);
    }

    public string SerializeShipUpgrade() => string.Join(',', upgrades);
    /// <summary>
    /// A missing captain becomes empty text, which TryParseCaptain reads back as null without
    /// logging an error.
    /// </summary>
    public string SerializeCaptainInfo() => captain == null ? "" : $"{captain.templateId},{captain.level}";
    public string SerializeEquipmentUpgrades() => string.Join(',', itemUpgrades.Select(item => $"{item.Key}:{item.Value.SerializeForTable()}"));
}
