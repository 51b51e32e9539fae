/*
 * Favours near targets by dividing a base value by the distance. With the Euclidean method the
 * distance is squared, so a target twice as far away gets a quarter of the weight.
 */
namespace Brinewake.Battle.Targets;

public sealed class DistanceWeightFunction : AbstractTargetWeightFunction
{
    public override TargetWeightFunctionType Type => TargetWeightFunctionType.Distance;
    protected override float CalcWeight(TargetWeights weights, AbstractItemNode target) =>
        GameParameters.weightDistanceBaseCoef / Distances.Between(weights.Owner.GraphNode.CurrentNode, target.CurrentNode);
}
