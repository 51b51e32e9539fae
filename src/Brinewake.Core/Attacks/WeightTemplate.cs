namespace Brinewake.Core.Attacks;

/// <summary>How much an owner (everybody, a group of items, a weight prefix) wants which targets.</summary>
public sealed class WeightTemplate : AbstractTemplate
{
    [Column("weights")] public Dictionary<TargetWeightFunctionType, WeightDataContainer> weights = [];

    public sealed class WeightDataContainer
    {
        [Column("normal")] public WeightData[] normal = [];
        [Column("boarding")] public WeightData[] boarding = [];
    }

    public sealed class WeightData
    {
        [Column("target")] public string? target;
        /// <summary>Must match as well; "" matches always, nothing matches never.</summary>
        [Column("target_mod")] public string? targetMod;
        [Column("weight")] public float weight;

        public bool IsDefault => string.IsNullOrEmpty(target) && string.IsNullOrEmpty(targetMod);
    }
}
