/*
 * Sends a projectile on to another item after it has struck the place it was aimed at.
 * AfterAttackApplied chooses the next target and launches the same projectile again with the same
 * attack; the two flight time methods then serve this new leg. The remaining count and the last
 * target are kept between calls, so an instance must not be shared by several projectiles.
 */
namespace Brinewake.Battle.Attacks;

/// <summary>Lets a projectile bounce from the target it hit to the next one.</summary>
/// <param name="edgeFlightTime">Seconds per edge of the deck graph; the default time if not positive.</param>
public sealed class BounceSettings(int remainingBounce, float edgeFlightTime, Func<GraphNode, AbstractItemNode?>? customTargetFilter = null)
    : IAttackApplyExtension, IFlightTimeExtension
{
    const float UsualEdgeTime = 0.04f;
    AbstractItemNode? lastBounceTarget;

    public void AfterAttackApplied(AbstractProjectile projectile, AbstractAttack attack)
    {
        // Cleared first, so that after a hit without a bounce the flight time is no longer
        // calculated from an old target.
        lastBounceTarget = null;
        var (aimed, hit) = (TargetOf(projectile.attack), TargetOf(attack));
        // The applied attack may be a copy with another target, so the places are compared: an
        // item struck elsewhere on the way does not use up a bounce.
        if (remainingBounce < 1 || aimed == null || hit == null || !BattleGraph.SamePlace(aimed.coords, hit.coords)) return;
        // Counted before the search, so the bounce is spent even if no next target is found.
        remainingBounce--;
        lastBounceTarget = customTargetFilter != null
            ? customTargetFilter(hit) : attack.owner!.graph.GetNearestItemNode(hit, node => node.isPlayer == attack.DamagePlayer);
        if (lastBounceTarget != null) Relaunch(projectile, lastBounceTarget);
    }

    /// <summary>Thrown projectiles do not bounce.</summary>
    static GraphNode? TargetOf(AbstractAttack attack) => attack is CannonAttack or CrewRangeAttack ? attack.TargetNode : null;

    static void Relaunch(AbstractProjectile projectile, AbstractItemNode next)
    {
        var attack = projectile.attack;
        switch (attack)
        {
            // A MachinegunAttack is also a CannonAttack, so its case must come first. Setting its
            // target updates targetNode as well.
            case MachinegunAttack bullet: bullet.target = next; break;
            case CannonAttack shot: shot.targetNode = next.CurrentNode; break;
            case CrewRangeAttack shot: shot.targetNode = next; break;
        }
        // An ordinary gun shot flies to a place, the others to an item. The extensions are kept,
        // or this object would be lost and the projectile could not bounce again.
        if (attack is CannonAttack and not MachinegunAttack) projectile.Launch(projectile.Position, next.CurrentNode, attack, cleanExtensions: false);
        else projectile.Launch(projectile.Position, next, attack, cleanExtensions: false);
    }

    public bool CanBeUsedForTimeCalculation(AbstractProjectile projectile) => lastBounceTarget != null;

    public float CalcFlightTime(AbstractProjectile projectile)
    {
        var way = Vector3.Distance(projectile.Position, lastBounceTarget!.Item.Model!.Object.WorldPosition);
        // The distance is converted into edges: 6 units with edges of length 2 are 3 edges, which
        // take 0.12 seconds at the usual time.
        return way * (edgeFlightTime > 0 ? edgeFlightTime : UsualEdgeTime) / lastBounceTarget.graph.worldEdgeLength;
    }
}
