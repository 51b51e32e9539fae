/*
 * Turns rows of target weights into the functions that rate targets. Of converts a whole array
 * once and returns the same functions on later calls, while Create makes a single function from
 * its type and coefficient. As attackers with the same rows share these objects, a function must
 * not keep data about one attacker.
 */
using System.Runtime.CompilerServices;

namespace Brinewake.Battle.Targets;

public static class TargetWeightFunctionFactory
{
    /// <summary>
    /// Looked up by the array itself, not its contents: an equal copy gets its own functions. The
    /// weak key lets an entry go when its array is no longer used.
    /// </summary>
    [Shared("made from rows, which never change")] static readonly ConditionalWeakTable<TargetWeight[], AbstractTargetWeightFunction[]> made = [];

    /// <summary>
    /// Null stays null, which TargetWeights.Order treats like an empty list of functions.
    /// </summary>
    public static AbstractTargetWeightFunction[]? Of(TargetWeight[]? weights) =>
        weights == null ? null : made.GetValue(weights, static rows => Array.ConvertAll(rows, row => Create(row.Type, row.Coef)));

    public static AbstractTargetWeightFunction Create(TargetWeightFunctionType type, float coef = 1)
    {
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
        function.coef = coef;
        return function;
    }
}
