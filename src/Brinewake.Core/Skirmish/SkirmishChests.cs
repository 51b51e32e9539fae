namespace Brinewake.Core.Skirmish;

/// <summary>Two stores of chests: one for every few wins, one for winning streaks.</summary>
public static class SkirmishChests
{
    public const string WinsBox = "lootbox_1_skirmishCounter", StreakBox = "lootbox_2_skirmishSeries";
    /// <summary>Looks like <see cref="WinsBox"/>, but contains no boosters, which beginners cannot use yet.</summary>
    public const string HomeBox = "lootbox_1_home";

    /// <summary>Until all predefined opponents are beaten, wins are counted but no chest is given.</summary>
    public static void CountWin(ServerProfileData profile, List<ServerAditionalReward> boxes)
    {
        var isBeginner = !profile.WinAllPredefinedSkirmishEnemies();
        if (profile.skirmishWinsChestAvailableCount <= 0 && !isBeginner) return;
        if (++profile.skirmishBasicRewardCounter < GameParameters.skirmishWinCounterLength) return;
        profile.skirmishBasicRewardCounter = 0;
        if (isBeginner || !LootBoxTemplateList.TryGetValue(WinsBox, out var box)) return;
        Take(ref profile.skirmishWinsChestAvailableCount, ref profile.skirmishWinsChestAddedLastTime, GameParameters.SkirmishWinsChestCount);
        boxes.Add(Open(box, profile));
        ServerEventsManager.SendSkirmishEvent(SkirmishEvent.ActionType.AcquireSmallReward);
    }

    public static void CountStreak(ServerProfileData profile, List<ServerAditionalReward> boxes)
    {
        if (profile.skirmishStreakChestAvailableCount < 1 || ++profile.skirmishStreakRewardCounter < GameParameters.skirmishWinStreakLength) return;
        profile.skirmishStreakRewardCounter = 0;
        if (LootBoxTemplateList.TryGetValue(StreakBox, out var box))
        {
            Take(ref profile.skirmishStreakChestAvailableCount, ref profile.skirmishStreakChestAddedLastTime,
                GameParameters.SkirmishStreakChestCount);
            boxes.Add(Open(box, profile));
        }
        ServerEventsManager.SendSkirmishEvent(SkirmishEvent.ActionType.AcquireStreak);
    }

    /// <summary>Taking a chest from a full store starts the time for the next one.</summary>
    static void Take(ref int count, ref long addedLastTime, int maximum)
    {
        if (addedLastTime == 0 || count == maximum) addedLastTime = Utils.GetCurrentTime();
        count--;
    }

    static ServerAditionalReward Open(LootBoxTemplate box, ServerProfileData profile) =>
        new() { lootboxTemplateid = box.id, reward = RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(box.reward), profile) };
}
