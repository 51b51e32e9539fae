namespace Brinewake.Core.Rewards;

/// <summary>One row of a reward. All rows with the same tag are granted together.</summary>
public sealed class RewardTemplate : AbstractTemplate
{
    [Needed("tag")] public string[] tags = [];
    [Needed("type")] public RewardItemType type;
    /// <summary>An id or a filter, depending on the type.</summary>
    [Column("value")] public string value = "";
    [Column("count", Default = 1)] public TemplateParameter count = new();
    /// <summary>In percent; for alternatives, their weight.</summary>
    [Column("drop_chance", Default = 100)] public TemplateParameter dropChance = new();
    /// <summary>Added to the count for each step of player levels.</summary>
    [Column("level_bonus")] public TemplateParameter levelBonus = new();
    [Column("level_bonus_step")] public int levelBonusStep;
    [Column("alternate")] public int alternative;

    /// <summary>Only one row of a group of alternatives is granted.</summary>
    public bool IsAlternative => alternative == 1;

    public override void ReadData(IReadOnlyDictionary<string, string> row)
    {
        levelBonusStep = Math.Max(1, levelBonusStep);
        if (levelBonus.isValuePercent) levelBonus.SetUsedAsPercent();
    }

    public override void ApplyMultipliers()
    {
        if (type is RewardItemType.Soft or RewardItemType.Hard) count.Multiply(GameParameters.moneyModifier);
    }

    /// <summary>The copy shares its number objects with this row: replace them before changing values.</summary>
    public RewardTemplate ShallowCopy() => (RewardTemplate)MemberwiseClone();
}
