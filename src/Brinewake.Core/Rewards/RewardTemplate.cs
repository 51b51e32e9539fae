namespace Brinewake.Core.Rewards;

/// <summary>One line of a reward. Rows with the same tag are given together.</summary>
public sealed class RewardTemplate : AbstractTemplate
{
    [Needed("tag")] public string[] tags = [];
    [Needed("type")] public RewardItemType type;
    /// <summary>What exactly, or a filter, depending on the kind.</summary>
    [Column("value")] public string value = "";
    [Column("count", Default = 1)] public TemplateParameter count = new();
    /// <summary>Percent; among alternatives the weight.</summary>
    [Column("drop_chance", Default = 100)] public TemplateParameter dropChance = new();
    /// <summary>Added to the count for each step of player levels.</summary>
    [Column("level_bonus")] public TemplateParameter levelBonus = new();
    [Column("level_bonus_step")] public int levelBonusStep;
    [Column("alternate")] public int alternative;

    /// <summary>One of a group of which a single one is given.</summary>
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

    /// <summary>Shares its numbers with this row: give the copy new ones before changing them.</summary>
    public RewardTemplate ShallowCopy() => (RewardTemplate)MemberwiseClone();
}
