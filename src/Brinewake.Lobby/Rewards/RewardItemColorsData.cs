/*
 * Gives the colour for a reward by kind, group or rarity. Only the common group among groups, and
 * each rarity but Rare, is white.
 */
namespace Brinewake.Lobby.Rewards;

public static class RewardItemColorsData
{
    [Shared("a constant")] static readonly Colour items = Colour.FromHex("#F2D9A1"), rare = Colour.FromHex("#54BAD6");

    /// <summary>All kinds have the same colour.</summary>
    public static Colour GetItemColor(RewardItemType type) => items;
    public static Colour GetItemColor(RewardItemGroup group) => group == RewardItemGroup.ItemCommon ? Colour.White : items;
    public static Colour GetItemColor(Rarity rarity) => rarity == Rarity.Rare ? rare : Colour.White;
}
