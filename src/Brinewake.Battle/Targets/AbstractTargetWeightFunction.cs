namespace Brinewake.Battle.Targets;

/// <summary>
/// One reason to prefer a target. The functions belong to the design rows, which all games share;
/// what they gather for an attacker lives in the running game's TargetWeights.
/// </summary>
public abstract class AbstractTargetWeightFunction
{
    public float coef = 1;

    public abstract TargetWeightFunctionType Type { get; }
    public string DebugName => Type.ToString();

    public void ReInit(AbstractEquipment owner) => TargetWeights.Current.ReInit(owner);
    public float GetWeight(AbstractItemNode target) => coef * CalcWeight(TargetWeights.Current, target);
    protected abstract float CalcWeight(TargetWeights weights, AbstractItemNode target);
}
