namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>The ground and the small mark of a piece of gear, or of one that chance will choose.</summary>
readonly record struct GearLook(GearRarity Rarity, ShipGearTemplate? Template)
{
    public static GearLook Of(RewardItemData data)
    {
        if (data.GetItemType == RewardItemType.Gear && ShipGearList.TryGetValue(data.GetItemID, out var gear)) return new(gear.rarity, gear);
        return new(Utils.TryParseEnum(data.GetItemID, out GearRarity rarity) ? rarity : GearRarity.Common, null);
    }

    /// <summary>Grounds of cards are numbered by rarity.</summary>
    public string Paint => $"card.{(int)Rarity + 1}";

    public Sprite? TypeSprite => Template?.GearType switch
    {
        GearType.Health => new("icon/heart-pulse"),
        GearType.Crits => new("icon/bullseye"),
        GearType.Captain => new("icon/ship-wheel"),
        GearType.Damage => new("icon/bomb"),
        GearType.Defense => new("icon/shield"),
        _ => null,
    };
}
