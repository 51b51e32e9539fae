/*
 * Lists the reasons for preferring a target; TargetWeight reads them from text and WeightTemplate
 * keys its weights by them.
 */
namespace Brinewake.Core.Attacks;

public enum TargetWeightFunctionType
{
    [Name("type")] ItemType,
    [Name("health")] Health,
    [Name("distance")] Distance,
    [Name("obstacles")] Obstacles,
    [Name("accuracy")] Accuracy,
    [Name("attackers")] Attackers,
    [Name("random")] Random,
}
