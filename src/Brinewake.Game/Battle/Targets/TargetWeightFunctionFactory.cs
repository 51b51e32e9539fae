/*
 * Makes the weight function for a type and gives it its coefficient.
 */
namespace Brinewake.Battle.Targets;

public static class TargetWeightFunctionFactory
{
    public static AbstractTargetWeightFunction Create(TargetWeightFunctionType type, float coef = 1)
    {
        // The declared type is needed, because the arms share no type of their own. A new type of
        // function needs an arm here, or it ends in the exception.
        AbstractTargetWeightFunction function = type switch
        {
            TargetWeightFunctionType.ItemType => new TypeWeightFunction(),
            TargetWeightFunctionType.Health => new HealthWeightFunction(),
            TargetWeightFunctionType.Distance => new DistanceWeightFunction(),
            TargetWeightFunctionType.Obstacles => new ObstaclesWeightFunction(),
            TargetWeightFunctionType.Accuracy => new AccuracyWeightFunction(),
            TargetWeightFunctionType.Attackers => new AttackersCountWeightFunction(),
            TargetWeightFunctionType.Random => new RandomWeightFunction(),
            _ => throw new ArgumentException($"Весовая функция {type} не найдена."),
        };
        // A new object for each call, so no two callers share a coef.
        function.coef = coef;
        return function;
    }
}
