/*
 * Waits out the weapon's aiming time, then asks the weapon for the attack state that fits the
 * targets. It is built from either items or deck nodes, and the first entry is the one whose
 * presence is checked. An empty list, a destroyed item or a gun without crew leads to IdleState
 * instead.
 */
namespace Brinewake.Battle.Weapons.States;

/// <summary>Aims for a number of steps while somebody serves the gun.</summary>
public class AimState : AbstractWeaponState
{
    readonly List<AbstractItemNode>? targets;
    readonly List<GraphNode>? nodeTargets;
    readonly GraphNode? aimNode;
    float aimTimer;

    public AimState(List<AbstractItemNode> targets) => (this.targets, aimTarget) = (targets, targets.FirstOrDefault());
    public AimState(List<GraphNode> nodeTargets) => (this.nodeTargets, aimNode) = (nodeTargets, nodeTargets.FirstOrDefault());

    public AbstractItemNode? aimTarget { get; }

    public override void OnEnter(Weapon weapon)
    {
        base.OnEnter(weapon);
        aimTimer = weapon.AimTime;
    }

    public override AbstractWeaponState? Update(Weapon weapon, float deltaTime)
    {
        if (aimTarget == null && aimNode == null || aimTarget?.Item.IsDestroyed == true || weapon.CalcGunnersInfo().totalCrewCount < 1)
            return new IdleState();
        // The timer counts updates, not seconds: an AimTime of 3 waits through two updates and
        // attacks on the third.
        if (--aimTimer > 0) return null;
        return targets != null ? weapon.GetAttackState(targets) : weapon.GetAttackState(nodeTargets!);
    }
}
