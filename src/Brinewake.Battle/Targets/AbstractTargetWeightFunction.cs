namespace Brinewake.Battle.Targets;

/// <summary>
/// One criterion for choosing a target. The functions belong to table rows shared by all games, so data about a particular attacker is stored in
/// TargetWeights.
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
