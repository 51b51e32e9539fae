namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>How many fragments of something the player has, and how many its next level costs.</summary>
public readonly record struct FragmentGoal(int Current, int Maximum)
{
    /// <summary>Null if there is no next level.</summary>
    public static FragmentGoal? Of(string itemId) =>
        Price(itemId) is { } price ? new(UserProfile.Instance.itemFragments.GetCount(itemId), price) : null;

    static int? Price(string id)
    {
        var player = UserProfile.Instance;
        if (ItemUpgradeTemplateList.HasUpgradesFor(id))
        {
            var level = player.GetItemUpgradeInfo(id).level;
            return level < ItemUpgradeTemplateList.GetMaxLevelForItem(id) ? ItemUpgradeTemplateList.Get(id, level + 1).costFragment : null;
        }
        if (CaptainTemplateList.TryGetValue(id, out var captain))
        {
            // Hiring him costs no fragments; they pay for his first upgrade.
            var level = player.GetCaptain(id)?.upgradeLevel ?? 1;
            return captain.IsTemporary || captain.FullyUpgraded(level) ? null : captain.UpgradeFragmentPrice(level + 1);
        }
        // A ship's second level needs none, so the level after it counts.
        return ShipUpgradeList.GetAllForCurrentUpgradeLevel(id, player.GetShipUpgradeData(id).level)
            .FirstOrDefault(next => next.fragmentPrice > 0)?.fragmentPrice;
    }
}
