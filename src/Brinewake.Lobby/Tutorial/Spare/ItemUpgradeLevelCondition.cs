/*
 * Holds when the player has the item's recipe and its level equals upgradeLevel exactly, provided
 * the item can reach that level.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class ItemUpgradeLevelCondition : Component, IRunCondition
{
    public string itemId = "";
    public int upgradeLevel;

    public bool Check() => UserProfile.Instance is var profile && !profile.GetCraftDataTemplate(itemId).IsFake
        && upgradeLevel <= ItemUpgradeTemplateList.GetMaxLevelForItem(itemId) && profile.GetItemUpgradeInfo(itemId).level == upgradeLevel;
}
