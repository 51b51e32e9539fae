namespace Brinewake.Lobby.Developers.BuildEditing;

/// <summary>A build as text that people can read, copy and send: one line for each part of it.</summary>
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

    /// <summary>In an order that does not depend on which item was placed first.</summary>
    public static string Deck(EquipmentTemplate build) =>
        string.Join(',', build.SerializeEquipment().Split(',', StringSplitOptions.RemoveEmptyEntries).Order(StringComparer.Ordinal));

    /// <exception cref="BadDataException">It names no ship that there is, or is no build at all.</exception>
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

    /// <summary>One level for all, or each item with its own and the abilities chosen for it.</summary>
    public static string Levels(EquipmentTemplate build) =>
        build.itemUpgrades.Values.Any(item => item.abilities.Count > 0) || build.itemUpgrades.Values.Select(item => item.level).Distinct().Count() > 1
            ? build.SerializeEquipmentUpgrades()
            : $"{build.itemUpgrades.Values.Select(item => item.level).FirstOrDefault(1)}";
}
