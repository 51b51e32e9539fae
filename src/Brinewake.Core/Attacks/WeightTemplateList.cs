/*
 * Holds the target weights of all owners and looks them up by kind.
 */
namespace Brinewake.Core.Attacks;

public sealed class WeightTemplateList : AbstractTemplateList<WeightTemplateList, WeightTemplate>
{
    public override bool UseOldDeserialization => false;

    /// <summary>
    /// Null both for an owner without a row and for a row without this kind.
    /// </summary>
    public static WeightTemplate.WeightDataContainer? GetWeights(string owner, TargetWeightFunctionType kind) =>
        TryGetValue(owner, out var row) ? row.weights.GetValueOrDefault(kind) : null;
}
