namespace Brinewake.Battle.Targets;

/// <summary>What a shot really hits, how likely it gets through, and what stands in its way.</summary>
public interface IRangeAttackTargetSelector
{
    AbstractItemNode? FindHitTarget(AbstractItemNode shooter, AbstractItemNode aimTarget);
    float CalcHitChance(AbstractItemNode shooter, AbstractItemNode aimTarget);
    IReadOnlyList<Obstacle> FindObstacles(AbstractItemNode shooter, AbstractItemNode aimTarget, bool useCached);
}
