/*
 * Decides by chance whether a bullet reaches its target or hits an enemy item on the way.
 * CollectObstacles fills a list, nearest first, from which CalcHitChance gets the chance to pass
 * and FindHitTarget picks what is hit instead. The list is kept between calls, so that
 * FindObstacles can return it without another search. An instance therefore serves one shot or
 * query at a time.
 */
namespace Brinewake.Battle.Targets;

/// <summary>For bullets, which may hit anything on the way to their target.</summary>
public sealed class BulletTargetSelector : IRangeAttackTargetSelector
{
    readonly List<Obstacle> obstacles = [];
    Vector3 from;
    /// <summary>
    /// Created once and reused; it reads the field from, which must be set before sorting.
    /// </summary>
    readonly Comparison<Obstacle> nearestFirst;

    public BulletTargetSelector() => nearestFirst = (left, right) => Distance(left).CompareTo(Distance(right));

    float Distance(Obstacle obstacle) => Vector3.DistanceSquared(from, obstacle.itemNode.CurrentNode.CachedPosition);

    /// <summary>Whether bullets can hit the item on their way to the target. Its model is often larger than its place on deck.</summary>
    public static bool IsInTheWay(AbstractItemNode item, AbstractItemNode shooter, AbstractItemNode aimTarget)
    {
        // The range along X runs between the two nodes, whichever is greater, while the segment
        // itself ends at the target's model.
        var (begin, end) = (shooter.ShootNode.coords.X, aimTarget.CurrentNode.coords.X);
        return item.IntersectedBySegment(shooter.ShootNode.CachedPosition, aimTarget.Item.Model!.Object.WorldPosition, MathF.Min(begin, end),
            MathF.Max(begin, end));
    }

    void CollectObstacles(AbstractItemNode shooter, AbstractItemNode aimTarget)
    {
        shooter.Item.ResetForObstacleCollection();
        obstacles.Clear();
        from = shooter.ShootNode.CachedPosition;
        var to = aimTarget.Item.Model!.Object.WorldPosition;
        var (begin, end) = (shooter.ShootNode.coords.X, aimTarget.CurrentNode.coords.X);
        var (low, high) = (MathF.Min(begin, end), MathF.Max(begin, end));
        foreach (var node in shooter.graph.itemNodes)
        {
            // Items on the shooter's own side never stop its bullets, and the target is accounted
            // for separately.
            if (node == aimTarget || node.isPlayer == shooter.isPlayer || !node.IntersectedBySegment(from, to, low, high)) continue;
            if (shooter.Item.IgnoreAsObstacleForRangeAttack(node)) continue;
            // The multiplier is the share of bullets let through: 0.3 gives a hit chance of 0.7,
            // and 1 or more gives 0. A negative value means the item stops everything.
            var passes = node.Item.GetHitMultiplierAsObstacle();
            obstacles.Add(new(node, passes < 0 ? 1 : 1 - MathF.Min(passes, 1)));
        }
        obstacles.Sort(nearestFirst);
    }

    /// <summary>−1 if nothing can get through.</summary>
    public float CalcHitChance(AbstractItemNode shooter, AbstractItemNode aimTarget)
    {
        CollectObstacles(shooter, aimTarget);
        // The shot must pass each obstacle in turn. Obstacles with 0.2 and 0.5 leave 0.8 * 0.5 =
        // 0.4, and a target multiplier of 0.5 makes that 0.2.
        var chance = 1f;
        foreach (var obstacle in obstacles)
        {
            chance *= 1 - obstacle.hitChance;
            if (chance <= 0) break;
        }
        chance *= aimTarget.Item.GetHitMultiplierAsRangeTarget();
        return chance <= 0 ? -1 : chance;
    }

    public AbstractItemNode? FindHitTarget(AbstractItemNode shooter, AbstractItemNode aimTarget)
    {
        var luck = Luck.Value;
        // CalcHitChance also refills the obstacles used below, so it has to run even though only
        // its result is compared.
        if (luck <= CalcHitChance(shooter, aimTarget)) return aimTarget;
        var sum = 0f;
        // Adds up the chances as far as the first obstacle that stops everything, since nothing
        // behind it can be hit.
        foreach (var obstacle in obstacles)
        {
            sum += obstacle.hitChance;
            if (obstacle.hitChance >= 1) break;
        }
        // Picks an obstacle in proportion to its chance. With 0.2 and 1 the sum is 1.2; a draw of
        // 0.9 leaves 0.7 after the first and −0.3 after the second, which is hit.
        var left = Luck.Range(0, sum);
        foreach (var obstacle in obstacles)
            if ((left -= obstacle.hitChance) <= 0) return obstacle.itemNode;
        // Without obstacles, a shot that misses its target hits nothing.
        return null;
    }

    /// <summary>
    /// With useCached, the result belongs to the last pair searched, so CalcHitChance must just
    /// have been called for the same two. The list returned is the selector's own and changes with
    /// the next search; copy it to keep it.
    /// </summary>
    public IReadOnlyList<Obstacle> FindObstacles(AbstractItemNode shooter, AbstractItemNode aimTarget, bool useCached)
    {
        if (!useCached) CollectObstacles(shooter, aimTarget);
        return obstacles;
    }
}
