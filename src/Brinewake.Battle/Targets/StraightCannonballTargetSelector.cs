/*
 * Lets a cannonball hit the nearest item on its line without any roll of luck. The constant chance
 * and empty obstacle list mean that accuracy and obstacles do not distinguish its targets.
 */
namespace Brinewake.Battle.Targets;

public sealed class StraightCannonballTargetSelector : IRangeAttackTargetSelector
{
    public AbstractItemNode? FindHitTarget(AbstractItemNode shooter, AbstractItemNode aimTarget) =>
        shooter.graph.GetNearestItemOnShootLine(shooter, aimTarget);
    public float CalcHitChance(AbstractItemNode shooter, AbstractItemNode aimTarget) => 1;
    public IReadOnlyList<Obstacle> FindObstacles(AbstractItemNode shooter, AbstractItemNode aimTarget, bool useCached) => [];
}
