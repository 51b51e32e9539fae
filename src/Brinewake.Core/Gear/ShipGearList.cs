/*
 * Holds the gear templates and indexes them by rarity and by type as they are added. Both indexes
 * are emptied together with the table.
 */
namespace Brinewake.Core.Gear;

public sealed class ShipGearList : AbstractTemplateList<ShipGearList, ShipGearTemplate>
{
    readonly Dictionary<GearRarity, List<ShipGearTemplate>> byRarity = [];
    readonly Dictionary<GearType, List<ShipGearTemplate>> byType = [];

    public override bool UseOldDeserialization => false;
    public override string GetFileName() => "ShipGear";

    public static IReadOnlyDictionary<GearRarity, List<ShipGearTemplate>> rarityCache => Instance.byRarity;
    public static IReadOnlyDictionary<GearType, List<ShipGearTemplate>> typeCache => Instance.byType;

    /// <summary>
    /// For a Rare piece this is the Epic row with the same commonSettings. Null if there is no such
    /// row, as for Legendary.
    /// </summary>
    public static ShipGearTemplate? GetNextRarityTemplate(ShipGearTemplate template) =>
        FirstFiltered(row => row.commonSettings == template.commonSettings && row.rarity == template.rarity + 1);

    protected override void ItemAdded(ShipGearTemplate item)
    {
        byRarity.Entry(item.rarity).Add(item);
        // GearType reads settings, so a row without them is indexed by rarity only.
        if (item.settings != null) byType.Entry(item.GearType).Add(item);
    }

    protected override void OnClear()
    {
        byRarity.Clear();
        byType.Clear();
    }
}
