namespace Brinewake.Core.Rewards;

public sealed class RewardTemplateList : AbstractTemplateList<RewardTemplateList, RewardTemplate>
{
    // A tag counts as known once it has been asked for. All games share the table, so each keeps its own list.
    static readonly PerWorld<HashSet<string>> asked = new();

    readonly Dictionary<string, List<RewardTemplate>> rewardsByTag = [];

    public static IReadOnlyList<RewardTemplate> GetByTag(string tag)
    {
        if (Instance.rewardsByTag.TryGetValue(tag, out var rows)) return rows;
        asked.Value.Add(tag);
        return [];
    }

    public static bool HasRewardsWithTag(string tag) => Instance.rewardsByTag.ContainsKey(tag) || asked.Value.Contains(tag);

    /// <summary>The chances of alternatives must add up to 100.</summary>
    public void CheckAlternateRewards()
    {
        foreach (var (tag, rows) in rewardsByTag)
        {
            var chances = rows.Where(row => row.IsAlternative).Select(row => (int)Math.Round(row.dropChance.valueFrom)).ToList();
            if (chances.Count > 0 && chances.Sum() != 100) World.Current.Log.Error($"Chances for alternative rewards for reward tag {tag} != 100 !");
        }
    }

    public override void MakeCurrent()
    {
        base.MakeCurrent();
        asked.Value.Clear();
    }

    protected override void ItemAdded(RewardTemplate item)
    {
        foreach (var tag in item.tags) rewardsByTag.Entry(tag).Add(item);
    }

    protected override void OnClear() => rewardsByTag.Clear();
}
