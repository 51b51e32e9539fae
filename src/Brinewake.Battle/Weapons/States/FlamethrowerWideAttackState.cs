/*
 * Sweeps the flame across the deck. It first aims at the target; when the flame reports reaching
 * it, SwitchTarget sends it to the farthest node on one side and, once the gun points there, to
 * the other. With no side left, stopped is set and Update finishes the attack, so attackTime plays
 * no part.
 */
namespace Brinewake.Battle.Weapons.States;

/// <summary>Moves the flame from the target to the farthest nodes on both sides of it.</summary>
public sealed class FlamethrowerWideAttackState(List<AbstractItemNode> targets) : FlamethrowerAttackState(targets)
{
    static ReadOnlySpan<Side> directions => [Side.West, Side.East];
    FlamethrowerFire? flame;
    GraphNode? targetLastNode, currentTargetNode;
    int currentDirectionIndex, searchDistance;
    bool stopped;

    public override void OnEnter(Weapon weapon)
    {
        ((Flamethrower)weapon).ActivateDamageAll();
        // The weapon must have Crematory. DamageAll is switched on before the base call, because
        // that call fires the weapon and the flame reads the setting when it starts to play.
        searchDistance = weapon.GetBattleAbility<Crematory>()!.Distance;
        base.OnEnter(weapon);
        flame = model?.Flame;
        if (flame != null) flame.onTargetReached += OnFlameReachTarget;
    }

    void OnFlameReachTarget()
    {
        // Both sides are measured from this saved node, so the second search does not start from
        // the end of the first.
        targetLastNode = target!.CurrentNode;
        SwitchTarget();
    }

    void SwitchTarget()
    {
        while (currentDirectionIndex < directions.Length)
        {
            var direction = SideHelper.ToDirectionVector(directions[currentDirectionIndex++], weaponNode.isPlayer);
            currentTargetNode = Graph.GetNodeByOffset(targetLastNode!, direction, searchDistance);
            // A side with no other node to reach is skipped.
            if (currentTargetNode == null || currentTargetNode == targetLastNode) continue;
            flame?.ChangeClippingPlaneHolder(currentTargetNode);
            return;
        }
        stopped = true;
    }

    public override AbstractWeaponState? Update(Weapon weapon, float deltaTime)
    {
        if (!CanGoOn) return new IdleState();
        var aim = currentDirectionIndex < 1 ? target!.CurrentNode : currentTargetNode!;
        if (RotateToPosition(aim.Position, deltaTime) && currentDirectionIndex > 0) SwitchTarget();
        return stopped ? Finish() : null;
    }

    public override void OnExit(Weapon weapon)
    {
        if (flame.Exists()) flame.onTargetReached -= OnFlameReachTarget;
        base.OnExit(weapon);
    }
}
