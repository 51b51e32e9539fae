namespace Brinewake.Battle.Attacks;

/// <summary>Sends a projectile on from the target it has hit to the next one.</summary>
/// <param name="edgeFlightTime">Seconds for each edge of the deck graph; the usual time when not above 0.</param>
public sealed class BounceSettings(int remainingBounce, float edgeFlightTime, Func<GraphNode, AbstractItemNode?>? customTargetFilter = null)
    : IAttackApplyExtension, IFlightTimeExtension
{
    const float UsualEdgeTime = 0.04f;
    AbstractItemNode? lastBounceTarget;

    public void AfterAttackApplied(AbstractProjectile projectile, AbstractAttack attack)
    {
        lastBounceTarget = null;
        var (aimed, hit) = (TargetOf(projectile.attack), TargetOf(attack));
        if (remainingBounce < 1 || aimed == null || hit == null || !BattleGraph.SamePlace(aimed.coords, hit.coords)) return;
        remainingBounce--;
        lastBounceTarget = customTargetFilter != null
            ? customTargetFilter(hit) : attack.owner!.graph.GetNearestItemNode(hit, node => node.isPlayer == attack.DamagePlayer);
        if (lastBounceTarget != null) Relaunch(projectile, lastBounceTarget);
    }

    /// <summary>What is thrown stays where it lands.</summary>
    static GraphNode? TargetOf(AbstractAttack attack) => attack is CannonAttack or CrewRangeAttack ? attack.TargetNode : null;

    static void Relaunch(AbstractProjectile projectile, AbstractItemNode next)
    {
        var attack = projectile.attack;
        switch (attack)
        {
            case MachinegunAttack bullet: bullet.target = next; break;
            case CannonAttack shot: shot.targetNode = next.CurrentNode; break;
            case CrewRangeAttack shot: shot.targetNode = next; break;
        }
        if (attack is CannonAttack and not MachinegunAttack) projectile.Launch(projectile.Position, next.CurrentNode, attack, cleanExtensions: false);
        else projectile.Launch(projectile.Position, next, attack, cleanExtensions: false);
    }

    public bool CanBeUsedForTimeCalculation(AbstractProjectile projectile) => lastBounceTarget != null;

    public float CalcFlightTime(AbstractProjectile projectile)
    {
        var way = Vector3.Distance(projectile.Position, lastBounceTarget!.Item.Model!.Object.WorldPosition);
        return way * (edgeFlightTime > 0 ? edgeFlightTime : UsualEdgeTime) / lastBounceTarget.graph.worldEdgeLength;
    }
}
