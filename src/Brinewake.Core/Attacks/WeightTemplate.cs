namespace Brinewake.Core.Attacks;

/// <summary>How strongly an owner (everybody, a group of items or a weight prefix) prefers each kind of target.</summary>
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
        /// <summary>Must match as well: "" always matches, null never does.</summary>
        [Column("target_mod")] public string? targetMod;
        [Column("weight")] public float weight;

        public bool IsDefault => string.IsNullOrEmpty(target) && string.IsNullOrEmpty(targetMod);
    }
}
