/*
 * Fires rockets over several repeats, choosing targets for their total number at once and
 * numbering them on across the repeats.
 */
namespace Brinewake.Battle.Weapons.States;

/// <summary>Each rocket of the attack has its own target, and only the first carries an ability.</summary>
public sealed class RocketLauncherAttackState : AttackState
{
    public RocketLauncherAttackState(List<AbstractItemNode> targets) : base(targets) { }
    public RocketLauncherAttackState(List<GraphNode> targetNodes) : base(targetNodes) { }

    protected override void SelectShotTargets(Weapon weapon) => SelectShotTargets(weapon, cannonballsPerShot.Sum());

    /// <summary>
    /// Adds the counts of earlier repeats: with 2 and 3 rockets per shot, index 0 in repeat 1
    /// becomes 2.
    /// </summary>
    protected override void Shoot(WeaponNode weaponNode, int cannonballIndex) =>
        base.Shoot(weaponNode, cannonballIndex + cannonballsPerShot.Take(repeatIndex).Sum());

    protected override WeaponBattleAbility? CheckCannonballMods(Weapon weapon, int cannonballIndex, GraphNode? target) =>
        cannonballIndex == 0 ? base.CheckCannonballMods(weapon, cannonballIndex, target) : null;
}
