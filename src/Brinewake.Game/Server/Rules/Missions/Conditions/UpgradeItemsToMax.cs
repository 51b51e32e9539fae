/*
 * Counts the fully upgraded items among the keys of itemUpgrades. An UpgradeItem event matters
 * only once the equipment it names is fully upgraded.
 */
namespace Brinewake.Server.Rules.Missions.Conditions;

public sealed class UpgradeItemsToMax : ToMaxCondition
{
    protected override ItemsEvent.ActionType Action => ItemsEvent.ActionType.UpgradeItem;
    protected override bool IsAtMost(ServerProfileData player, AbstractTemplate improved) => improved is AbstractEquipmentTemplate && player.IsItemFullyUpgraded(improved.id);
    protected override int Count(ServerProfileData player) => player.itemUpgrades.Keys.Count(player.IsItemFullyUpgraded);
}
