namespace Brinewake.Battle;

/// <summary>Stands in until the battle's target weights have landed: delete this file then.</summary>
public abstract class AbstractTargetWeightFunction
{
    public float coef = 1;
}

/// <summary>See above.</summary>
public static class TargetWeightFunctionFactory
{
    sealed class Awaited : AbstractTargetWeightFunction;
    public static AbstractTargetWeightFunction Create(TargetWeightFunctionType type, float coef = 1) => new Awaited { coef = coef };
}
