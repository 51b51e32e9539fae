/*
 * Rates a target by the attacker's chance to hit it. For bullets that cannot get through, the
 * chance is −1, which turns the sign of the weight.
 */
namespace Brinewake.Battle.Targets;

public sealed class AccuracyWeightFunction : AbstractTargetWeightFunction
{
    public override TargetWeightFunctionType Type => TargetWeightFunctionType.Accuracy;
    protected override float CalcWeight(TargetWeights weights, AbstractItemNode target) =>
        GameParameters.weightAccuracyBaseCoef * weights.HitChance(target);
}
