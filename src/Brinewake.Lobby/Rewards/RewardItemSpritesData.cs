namespace Brinewake.Lobby.Rewards;

/// <summary>The pictures of the kinds of rewards.</summary>
public static class RewardItemSpritesData
{
    [Shared("a constant")] static readonly Sprite other = new("icon/gift");

    [Shared("a table of pictures")]
    static readonly Dictionary<RewardItemType, Sprite> icons = new()
    {
        [RewardItemType.Experience] = new("icon/star"),
        [RewardItemType.ExpShip] = new("icon/star"),
        [RewardItemType.Soft] = new("coin"),
        [RewardItemType.ShipSoft] = new("coin"),
        [RewardItemType.Hard] = new("gem"),
        [RewardItemType.Weapon] = new("icon/cannon"),
        [RewardItemType.RandomFragment] = new("icon/parts"),
        [RewardItemType.SpecificFragment] = new("icon/parts"),
        [RewardItemType.Fragment] = new("icon/parts"),
        [RewardItemType.Ship] = new("icon/sail-boat"),
        [RewardItemType.RandomShipFragment] = new("icon/hull"),
        [RewardItemType.LootBox] = new("icon/treasure-chest"),
        [RewardItemType.Template] = new("scroll"),
        [RewardItemType.Crew] = new("icon/account-group"),
        [RewardItemType.Captain] = new("icon/ship-wheel"),
        [RewardItemType.RandomCaptainFragment] = new("icon/ship-wheel"),
        [RewardItemType.SkirmishRating] = new("trophy"),
        [RewardItemType.ArmadaRating] = new("trophy"),
        [RewardItemType.ShortEventPoints] = new("trophy"),
        [RewardItemType.CaptainMedals] = new("medal"),
        [RewardItemType.BattlePassPoints] = new("icon/flag"),
        [RewardItemType.DailyTaskPoints] = new("icon/check-circle"),
        [RewardItemType.Booster] = new("icon/bottle-tonic"),
        [RewardItemType.RandomBooster] = new("icon/bottle-tonic"),
        [RewardItemType.Amulet] = new("icon/necklace"),
        [RewardItemType.RandomAmulet] = new("icon/necklace"),
        [RewardItemType.Gear] = new("icon/cog"),
        [RewardItemType.GearRandom] = new("icon/cog"),
    };

    /// <summary>Kinds without a picture of their own have a flat icon, which needs a colour.</summary>
    public static void Show(this Image image, Sprite sprite, Colour flatIconColour) =>
        (image.Sprite, image.Colour) = (sprite, sprite.Key.StartsWith("icon/", StringComparison.Ordinal) ? flatIconColour : default);

    public static Sprite GetItemSprite(RewardItemType type) => icons.GetValueOrDefault(type, other);

    /// <summary>A heap of them.</summary>
    public static Sprite GetItemBunchSprite(RewardItemType type) => type is RewardItemType.Soft or RewardItemType.ShipSoft ? new("coins") : GetItemSprite(type);

    /// <summary>The theme's ground of a card of that kind.</summary>
    public static string GetBackgroundSprite(RewardItemType type) => type switch
    {
        RewardItemType.Soft or RewardItemType.ShipSoft or RewardItemType.Experience or RewardItemType.ExpShip => "card.5",
        RewardItemType.Hard or RewardItemType.SkirmishRating or RewardItemType.ArmadaRating or RewardItemType.ShortEventPoints => "card.3",
        RewardItemType.Ship or RewardItemType.Captain or RewardItemType.CaptainMedals or RewardItemType.BattlePassPoints or RewardItemType.BattlePassPremium => "card.4",
        _ => "card.2",
    };

    public static Sprite GetItemSprite(RewardItemGroup group) => group switch
    {
        RewardItemGroup.ItemUnknown => new("icon/help-circle"),
        RewardItemGroup.ItemCommon => GetItemSprite(RewardItemType.LootBox),
        _ => other,
    };
}
