/*
 * Adds variety by drawing anew, at each call, between 0 and the target's table weight.
 */
namespace Brinewake.Battle.Targets;

public sealed class RandomWeightFunction : AbstractTargetWeightFunction
{
    public override TargetWeightFunctionType Type => TargetWeightFunctionType.Random;
    protected override float CalcWeight(TargetWeights weights, AbstractItemNode target) => Luck.Range(0, weights.Find(Type, target));
}
