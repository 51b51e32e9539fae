namespace Brinewake.Lobby.Briefing;

/// <summary>The reward expected for beating an opponent.</summary>
static class VictoryReward
{
    /// <summary>As many as fit above the rows of victories.</summary>
    const int MostBeforeSkirmishes = 4;

    public static RewardSummary Of(ProfileData enemy, bool isPredefined)
    {
        var profile = UserProfile.Instance;
        if (!isPredefined)
            return Of(SkirmishBattleEndedRequest.VictoryTag, enemy, MostBeforeSkirmishes,
                first: new("", RewardItemType.SkirmishRating, RewardItemGroup.Null, RatingFor(profile, enemy)));
        var reward = Of(SkirmishBattleEndedRequest.EnemyTag + profile.skirmishNextPredefinedEnemyIndex, enemy, MostBeforeSkirmishes);
        // The chest is already shown below, at the end of the row of victories.
        reward.items.RemoveAll(line => line.GetItemID is SkirmishChests.WinsBox or SkirmishChests.HomeBox);
        // An item that the player has already unlocked is no gain.
        reward.items.RemoveAll(line => line.GetItemType == RewardItemType.Template && !profile.GetCraftDataTemplate(line.GetItemID).IsFake);
        return reward;
    }

    public static RewardSummary Of(string tag, ProfileData enemy, int mostLines = int.MaxValue, RewardItemData? first = null)
    {
        var reward = new RewardSummary((Reward?)null);
        if (first != null) Add(reward, first);
        foreach (var line in new RewardSummary(tag, enemy.ships[0].templateId).items) Add(reward, line);
        if (reward.items.Count > mostLines) reward.items.RemoveRange(mostLines, reward.items.Count - mostLines);
        return reward;
    }

    /// <summary>Combines amounts granted for the battle with those for the beaten ship.</summary>
    static void Add(RewardSummary reward, RewardItemData line)
    {
        var type = line.GetItemType switch
        {
            RewardItemType.ShipSoft => RewardItemType.Soft,
            RewardItemType.ExpShip => RewardItemType.Experience,
            var plain => plain,
        };
        if (reward.items.Find(known => known.GetItemType == type && known.GetItemID == line.GetItemID) is { } same)
            same.AddItemsCount(line.GetItemCount(), 0, 0, 0);
        else reward.items.Add(type == line.GetItemType ? line : new("", type, RewardItemGroup.Null, line.GetItemCount()));
    }

    static int RatingFor(ProfileData player, ProfileData enemy) =>
        SkirmishRating.Gained(player.skirmishRating, enemy.skirmishRating,
            Math.Clamp(player.skirmishWinCounter + 1, 0, GameParameters.skirmishRatingRewardMaxWinCounter));
}
