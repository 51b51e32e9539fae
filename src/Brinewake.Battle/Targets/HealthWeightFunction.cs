/*
 * Favours weakened targets by dividing a base value by their remaining health. Health of 0 gives 1
 * instead of a division by zero.
 */
namespace Brinewake.Battle.Targets;

public sealed class HealthWeightFunction : AbstractTargetWeightFunction
{
    public override TargetWeightFunctionType Type => TargetWeightFunctionType.Health;
    protected override float CalcWeight(TargetWeights weights, AbstractItemNode target) =>
        target.Item.CurrentHp == 0 ? 1 : GameParameters.weightHealthBaseCoef / target.Item.CurrentHp;
}
