/*
 * Answers both kinds of target list, items or deck nodes, with a new RocketLauncherAttackState,
 * which takes over when aiming ends.
 */
namespace Brinewake.Battle.Weapons;

public sealed class RocketLauncher(Slot? slot, WeaponData data, ItemUpgradeInfo? upgrades) : Weapon(slot, data, upgrades)
{
    public override AbstractWeaponState GetAttackState(List<AbstractItemNode> targets) => new States.RocketLauncherAttackState(targets);
    public override AbstractWeaponState GetAttackState(List<GraphNode> targets) => new States.RocketLauncherAttackState(targets);
}
