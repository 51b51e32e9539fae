namespace Brinewake.Lobby.Gear;

/// <summary>Icons and colours of gear types and rarities.</summary>
public static class ShipGearHelper
{
    public static Sprite GetTypeSprite(GearType type) => new("icon/" + type switch
    {
        GearType.Health => "heart",
        GearType.Crits => "clover",
        GearType.Captain => "ship-wheel",
        GearType.Damage => "bomb",
        GearType.Defense => "shield",
        _ => throw new NotImplementedException($"{type}"),
    });

    /// <summary>Background of the card; the theme also defines a glow and a footer for it.</summary>
    public static string GetCardHighlight(GearRarity rarity) => $"card.{Number(rarity)}";
    public static string GetRarityLocalizationKey(GearRarity rarity) => Number(rarity) > 0 ? "ship_gear_rarity_" + Utils.WriteEnum(rarity) : "";

    /// <summary>What it adds, always with a plus. Abilities leave it out of some percentages.</summary>
    public static string[] ValuesOf(ShipGearTemplate gear) =>
        [.. ShipAbilityTemplateList.Get(gear.abilityId).Create().GetValuesForLocalization().Select(value => "+" + value.TrimStart('+'))];

    static int Number(GearRarity rarity) => Enum.IsDefined(rarity) ? (int)rarity + 1 : throw new NotImplementedException($"{rarity}");
}
