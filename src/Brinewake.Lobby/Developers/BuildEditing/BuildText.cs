namespace Brinewake.Lobby.Developers.BuildEditing;

/// <summary>Converts a build to readable text, for copying and sending: one line for each part.</summary>
public static class BuildText
{
    public const string SHIP_CHUNK = "ship:", UPGRADES_CHUNK = "upgrades:", CAPTAIN_CHUNK = "captain:", ITEMS_UPGRADE_CHUNK = "items_upgrade:",
        ITEMS_CHUNK = "items:";

    public static string Write(EquipmentTemplate build) => string.Join('\n',
        SHIP_CHUNK + build.shipTemplateId,
        UPGRADES_CHUNK + build.SerializeShipUpgrade(),
        CAPTAIN_CHUNK + build.SerializeCaptainInfo(),
        ITEMS_UPGRADE_CHUNK + build.SerializeEquipmentUpgrades(),
        ITEMS_CHUNK + Deck(build));

    /// <summary>Sorted, so that the text does not depend on the order in which items were placed.</summary>
    public static string Deck(EquipmentTemplate build) =>
        string.Join(',', build.SerializeEquipment().Split(',', StringSplitOptions.RemoveEmptyEntries).Order(StringComparer.Ordinal));

    /// <exception cref="BadDataException">The text names no existing ship or is not a build.</exception>
    public static EquipmentTemplate Read(string id, string text)
    {
        var build = new EquipmentTemplate { id = id, shipTemplateId = Chunk(SHIP_CHUNK) };
        try
        {
            build.ReadData(new Dictionary<string, string>
            {
                [EquipmentTemplate.EQUIPMENT_MAP] = Chunk(ITEMS_CHUNK),
                [EquipmentTemplate.UPGRADES] = Chunk(UPGRADES_CHUNK),
                [EquipmentTemplate.CAPTAIN] = Chunk(CAPTAIN_CHUNK),
                [EquipmentTemplate.ITEM_UPGRADES] = Chunk(ITEMS_UPGRADE_CHUNK),
            });
        }
        catch (Exception fault) when (fault is FormatException or ArgumentException or IndexOutOfRangeException or OverflowException)
        {
            throw new BadDataException(fault.Message, fault);
        }
        return build;

        string Chunk(string key) =>
            text.Split('\n').Select(line => line.Trim()).FirstOrDefault(line => line.StartsWith(key, StringComparison.Ordinal))?[key.Length..].Trim()
                ?? "";
    }

    /// <summary>A single level if all items have the same, else each item's level and chosen abilities.</summary>
    public static string Levels(EquipmentTemplate build) =>
        build.itemUpgrades.Values.Any(item => item.abilities.Count > 0) || build.itemUpgrades.Values.Select(item => item.level).Distinct().Count() > 1
            ? build.SerializeEquipmentUpgrades()
            : $"{build.itemUpgrades.Values.Select(item => item.level).FirstOrDefault(1)}";
}
