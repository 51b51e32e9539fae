namespace Brinewake.Core.Attacks;

/// <summary>How an item chooses its targets.</summary>
public sealed class WeightTargetSelectData
{
    /// <summary>If set, the item uses the target weights listed under this name.</summary>
    [Column("weight_prefix")] public string weightPrefix = "";
    [Column("functions")] public TargetWeight[] functions = [];
    [Column("use_different_weights_for_boarding")] public bool useDifferentWeightsForBoarding;
    [Column("boarding_functions")] public TargetWeight[] boardingFunctions = [];
    [Column("attackers_limit")] public int attackersLimit;
    [Column("boarding_attackers_limit")] public int boardingAttackersLimit;
}
