/*
 * Holds one build and fills it from a table row, using the parsers in the other half of the class.
 * ReadData expects id and shipTemplateId to be set already, then reads the deck, the captain's
 * place, the ship upgrades, the captain and last the item upgrades, which may depend on the deck.
 * The Calc methods and HasErrors work from these fields on each call and cache nothing, so they
 * follow later changes to them.
 */
namespace Brinewake.Core.Builds;

/// <summary>A complete ship designed by hand: for opponents, starting decks and hired ships.</summary>
public sealed partial class EquipmentTemplate : AbstractTemplate
{
    /// <summary>Placeholder for the captain's sailor, whoever the captain is.</summary>
    public const string CAPTAIN_SLOT = "captain_slot";
    /// <summary>
    /// It contains an underscore itself, so ArmadaId searches from index 9 on: in "fleet_bot3_a" it
    /// finds the one at 10. An id with no further underscore makes ArmadaId throw.
    /// </summary>
    public const string ARMADA_BUILD_REFIX = "fleet_bot";
    public const string SHIP = "ship", EQUIPMENT_MAP = "equipment_map", UPGRADES = "upgrades", CAPTAIN = "captain", ITEM_UPGRADES = "item_upgrades";

    /// <summary>
    /// Lies off the deck and means that the build has no single place for a captain.
    /// </summary>
    [Shared("a constant")] public static readonly Vector2Int CAPTAIN_ERROR_COORDS = new(-1, -1);

    [Needed(SHIP)] public string shipTemplateId = "";
    public List<ShipSlotInfo> equipmentMap = [];
    public List<int> upgrades = [];
    public CaptainInfo? captain;
    public Dictionary<string, ItemUpgradeInfo> itemUpgrades = [];
    public Vector2Int captainSlotCoords = CAPTAIN_ERROR_COORDS;
    /// <summary>Part of the equipment map was invalid.</summary>
    public bool isBrokenTemplate;

    /// <summary>
    /// Changes only when UpdateItemUpgrades gets text; empty text leaves the former value.
    /// </summary>
    public bool UpgradesInOldFormat { get; private set; }
    public ShipTemplate ShipTemplate => ShipTemplateList.Get(shipTemplateId);
    public bool IsArmadaBuild => id.StartsWith(ARMADA_BUILD_REFIX, StringComparison.Ordinal);
    /// <summary>For example "fleet_bot3" for "fleet_bot3_a".</summary>
    public string ArmadaId => id[..id.IndexOf('_', ARMADA_BUILD_REFIX.Length)];

    public override void ReadData(IReadOnlyDictionary<string, string> row)
    {
        // Checked first because parsing the deck looks up the slots of this ship.
        if (!ShipTemplateList.Contains(shipTemplateId))
            throw new BadDataException($"Template [{id}] ERROR, Ship template - [{shipTemplateId}] not found in ShipTemplateList");
        string[] entries = [];
        Utils.ReadStringArray(row, EQUIPMENT_MAP, ref entries, isOptional: true);
        equipmentMap = ParseEquipmentString(shipTemplateId, id, entries, out isBrokenTemplate);
        // None or several placeholders leave no clear place, so only a count of exactly 1 is
        // accepted.
        var places = equipmentMap.Sum(slot => slot.itemsTemplateId!.Count(item => item == CAPTAIN_SLOT));
        captainSlotCoords = places == 1 ? ParseCaptainSlot(equipmentMap) : CAPTAIN_ERROR_COORDS;
        var text = "";
        Utils.ReadString(row, UPGRADES, ref text);
        upgrades = text.Length == 0 ? [] : [.. Utils.ReadIntArray(text)];
        // The result can be ignored: on failure captain is null, which HasErrors reports.
        TryParseCaptain(row.GetValueOrDefault(CAPTAIN), out captain);
        // Must follow the equipment map, since an empty column gives upgrades to the items placed
        // there.
        UpdateItemUpgrades(row.GetValueOrDefault(ITEM_UPGRADES));
    }

    public void UpdateItemUpgrades(string? text)
    {
        // Distinct is needed because ToDictionary throws on a repeated key, and an item may be
        // placed several times.
        if (string.IsNullOrEmpty(text)) itemUpgrades = PlacedItems().Distinct().ToDictionary(item => item, _ => new ItemUpgradeInfo());
        else
        {
            itemUpgrades = ParseItemUpgrades(text, out var oldFormat);
            UpgradesInOldFormat = oldFormat;
        }
    }

    /// <summary>Every item on the deck except the captain's placeholder.</summary>
    IEnumerable<string> PlacedItems() =>
        equipmentMap.SelectMany(slot => slot.itemsTemplateId!).OfType<string>().Where(item => item.Length > 0 && item != CAPTAIN_SLOT);

    public int CalcMMPower(MMGamemode gameMode) => MMUtils.CalcBuildPower(shipTemplateId, upgrades, captain, equipmentMap, itemUpgrades, gameMode);
    /// <summary>
    /// Slots with requiredUpgrade 0 are open from the start; the others count once the build has
    /// that upgrade.
    /// </summary>
    public int CalcShipSlotsCount() => ShipTemplate.slots.Count(slot => slot.requiredUpgrade == 0 || upgrades.Contains(slot.requiredUpgrade));
    public int CalcShipMaxWeight() => ShipTemplate.CalcMaxWeight(upgrades);

    /// <summary>How many cells each item covers in total.</summary>
    public Dictionary<string, int> CollectItemsSlotsCountInfo()
    {
        var counts = new Dictionary<string, int>();
        // An item placed three times with a shape of two cells counts 6. Unknown ids and captains
        // are passed over.
        foreach (var item in PlacedItems())
            if (Utils.GetTemplateById(item) is AbstractEquipmentTemplate template and not CrewTemplate { type: CrewType.Captain })
                counts[item] = counts.GetValueOrDefault(item) + ShapeHelper.GetSlotsCount(template.shape);
        return counts;
    }

    public bool HasErrors()
    {
        if (captain == null || !CaptainTemplateList.TryGetValue(captain.templateId, out var captainTemplate)) return true;
        // An unknown item becomes null, so the next check catches it before any weight is summed.
        var items =
            PlacedItems().Select(item => Utils.TemplateIsExists(item) ? Utils.GetTemplateById(item) as AbstractEquipmentTemplate : null).ToList();
        if (items.Exists(item => item is null or { isUnavailableForUser: true })) return true;
        // The captain's sailor is not among the placed items, so the weight is added here, and
        // only if the captain has a cell.
        var captainWeight =
            captainSlotCoords != CAPTAIN_ERROR_COORDS && CrewTemplateList.TryGetValue(captainTemplate.crewTemplateId, out var unit) ? unit.weight : 0;
        var weight = captainWeight + items.Sum(item => item!.weight);
        // The captain's placeholder does not count as crew: at least one other sailor must be on
        // deck.
        return weight == 0 || weight > CalcShipMaxWeight() || !items.Exists(item => item is CrewTemplate);
    }
}
