namespace Brinewake.Lobby.Rewards;

/// <summary>The pictures of the kinds of rewards.</summary>
public static class RewardItemSpritesData
{
    /// <summary>Kinds without their own picture have a flat icon, which needs a colour.</summary>
    public static void Show(this Image image, Sprite sprite, Colour flatIconColour) =>
        (image.Sprite, image.Colour) = (sprite, sprite.Key.StartsWith("icon/", StringComparison.Ordinal) ? flatIconColour : default);

    public static Sprite GetItemSprite(RewardItemType type) => new(RewardLook.Of(type).Icon);

    /// <summary>A picture for a large amount.</summary>
    public static Sprite GetItemBunchSprite(RewardItemType type) =>
        type is RewardItemType.Soft or RewardItemType.ShipSoft ? new("coins") : GetItemSprite(type);

    /// <summary>The name of the card's background in the theme.</summary>
    public static string GetBackgroundSprite(RewardItemType type) => RewardLook.Of(type).Background;

    public static Sprite GetItemSprite(RewardItemGroup group) => group switch
    {
        RewardItemGroup.ItemUnknown => new("icon/help-circle"),
        RewardItemGroup.ItemCommon => GetItemSprite(RewardItemType.LootBox),
        _ => GetItemSprite(RewardItemType.Null),
    };
}
