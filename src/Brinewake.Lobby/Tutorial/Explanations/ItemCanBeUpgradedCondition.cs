/*
 * True if upgradeLevel is the item's next level and the player has the means for it.
 */
namespace Brinewake.Lobby.Tutorial.Explanations;

public sealed class ItemCanBeUpgradedCondition : Component, IRunCondition
{
    public string itemId = "";
    public int upgradeLevel;

    public bool Check()
    {
        var profile = UserProfile.Instance;
        // Only the level directly above the current one passes: upgradeLevel 3 needs an item at
        // level 2. Levels beyond the maximum are rejected before their template is requested.
        if (profile.GetCraftDataTemplate(itemId).IsFake || upgradeLevel > ItemUpgradeTemplateList.GetMaxLevelForItem(itemId)
            || profile.GetItemUpgradeInfo(itemId).level != upgradeLevel - 1)
            return false;
        var upgrade = ItemUpgradeTemplateList.Get(itemId, upgradeLevel);
        // An upgrade with a soft cost below 1 depends on fragments alone.
        return (upgrade.costSoft < 1 || profile.softCash > upgrade.costSoft) && profile.itemFragments.Enough(itemId, upgrade.costFragment);
    }
}
