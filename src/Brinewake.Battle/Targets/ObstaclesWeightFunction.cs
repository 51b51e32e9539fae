/*
 * Adds the group weights of the obstacles before a target, whatever their hit chances. Two
 * obstacles of −5 each give −10, a clear path 0.
 */
namespace Brinewake.Battle.Targets;

public sealed class ObstaclesWeightFunction : AbstractTargetWeightFunction
{
    public override TargetWeightFunctionType Type => TargetWeightFunctionType.Obstacles;

    protected override float CalcWeight(TargetWeights weights, AbstractItemNode target)
    {
        var sum = 0f;
        foreach (var obstacle in weights.ObstaclesTo(target)) sum += weights.FindByGroup(Type, obstacle.itemNode);
        return sum;
    }
}
