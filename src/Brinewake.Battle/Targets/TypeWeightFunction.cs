/*
 * Weighs a target by its item type, reading the value from the weights passed in.
 */
namespace Brinewake.Battle.Targets;

public sealed class TypeWeightFunction : AbstractTargetWeightFunction
{
    public override TargetWeightFunctionType Type => TargetWeightFunctionType.ItemType;
    protected override float CalcWeight(TargetWeights weights, AbstractItemNode target) => weights.Find(Type, target);
}
