namespace Brinewake.Core.Rewards;

/// <summary>Turns rows of the reward tables into a concrete reward.</summary>
public static partial class RewardSimulator
{
    /// <param name="enemyShipTemplateId">The beaten ship, on which some rows depend.</param>
    /// <param name="rewardWithAnimation">Receives the loot boxes, to be shown one by one. If null, their contents are added to the reward.</param>
    /// <param name="addAltRewardsAboveFragmentsLimit">Whether an alternative may be fragments that the player can no longer use.</param>
    /// <param name="generateCompensation">Whether fragments that the player can no longer use are converted to currency.</param>
    public static ServerReward GenerateReward(
        IReadOnlyList<RewardTemplate>? templatesList, ServerProfileData profile, ServerReward? reward = null, string? enemyShipTemplateId = null,
        List<ServerAditionalReward>? rewardWithAnimation = null, bool addAltRewardsAboveFragmentsLimit = true, bool generateCompensation = true)
    {
        reward ??= new ServerReward();
        if (templatesList == null)
        {
            World.Current.Log.Error("Null reward templates list");
            return reward;
        }
        var boxes = rewardWithAnimation ?? [];
        var roll = new RewardRoll(reward, profile, boxes, enemyShipTemplateId, generateCompensation);
        foreach (var template in templatesList.Where(row => !row.IsAlternative)) roll.Add(template);
        if (ChooseAlternativeReward(profile, templatesList, addAltRewardsAboveFragmentsLimit) is { } chosen) roll.Add(chosen);
        if (rewardWithAnimation == null) foreach (var box in boxes) reward.Merge(box.reward);
        return reward;
    }

    public static ServerReward GenerateReward(IEnumerable<string> tags, ServerProfileData profile)
    {
        var reward = new ServerReward();
        foreach (var tag in tags) GenerateReward(RewardTemplateList.GetByTag(tag), profile, reward);
        return reward;
    }

    /// <summary>Picks one of the alternative rows, weighted by drop chance.</summary>
    public static RewardTemplate? ChooseAlternativeReward(ServerProfileData profile, IReadOnlyList<RewardTemplate> templatesList,
        bool addAboveFragmentsLimit)
    {
        var rows = templatesList.Where(row => row.IsAlternative && (addAboveFragmentsLimit || IsOfUse(row, profile))).ToArray();
        return rows.Length < 2
            ? rows.FirstOrDefault() : rows[Utils.RandomRangeWithChances(rows.Select(row => (int)Math.Round(row.dropChance.valueFrom)))];
    }

    static bool IsOfUse(RewardTemplate row, ServerProfileData profile) => row.type switch
    {
        RewardItemType.RandomFragment => IsRandomFragmentsAvailable(profile, row.value),
        RewardItemType.SpecificFragment => IsSpecificFragmentAvailable(profile, row.value),
        RewardItemType.RandomCaptainFragment => IsRandomCaptainFragmentAvailable(profile),
        RewardItemType.RandomShipFragment => IsRandomShipFragmentAvailable(profile),
        _ => true,
    };
}
