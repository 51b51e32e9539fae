namespace Brinewake.Battle.Targets;

/// <summary>Determines what a shot actually hits, its chance to get through, and the obstacles.</summary>
public interface IRangeAttackTargetSelector
{
    AbstractItemNode? FindHitTarget(AbstractItemNode shooter, AbstractItemNode aimTarget);
    float CalcHitChance(AbstractItemNode shooter, AbstractItemNode aimTarget);
    IReadOnlyList<Obstacle> FindObstacles(AbstractItemNode shooter, AbstractItemNode aimTarget, bool useCached);
}
