namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>The background and type icon of a piece of gear, or of a random one.</summary>
readonly record struct GearLook(GearRarity Rarity, ShipGearTemplate? Template)
{
    public static GearLook Of(RewardItemData data)
    {
        if (data.GetItemType == RewardItemType.Gear && ShipGearList.TryGetValue(data.GetItemID, out var gear)) return new(gear.rarity, gear);
        return new(Utils.TryParseEnum(data.GetItemID, out GearRarity rarity) ? rarity : GearRarity.Common, null);
    }

    public string Paint => ShipGearHelper.GetCardHighlight(Rarity);
    public Sprite? TypeSprite => Template == null ? null : ShipGearHelper.GetTypeSprite(Template.GearType);
}
