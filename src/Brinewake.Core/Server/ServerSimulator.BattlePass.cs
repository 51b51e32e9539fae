namespace Brinewake.Core.Server;

/// <summary>Switches battle pass seasons, also those that change between two logins.</summary>
public sealed partial class ServerSimulator
{
    public void InitBattlePass()
    {
        if (IsBattlePassActual(userData.profile)) userData.profile.battlePass!.RenewLimits();
        SwitchBattlePass(userData.profile, userData.modifyTime);
    }

    /// <summary>Returns the uncollected rewards if a season has ended, including older ones.</summary>
    /// <param name="lastPlayed">A player who returns after a year may have stopped in a season of the same name.</param>
    public static ServerReward SwitchBattlePass(ServerProfileData profile, long lastPlayed = long.MaxValue)
    {
        if (IsBattlePassActive(profile) && lastPlayed >= StartOf(profile.battlePass!)) return new();
        var owed = KeepRewards(profile);
        if (GetActiveBattlePassId() is { } id) profile.SetBattlePass(id);
        else profile.battlePass = null;
        return owed;
    }

    /// <summary>Keeps what the player has not collected in his season until he sees it. Returns it together with that of older seasons.</summary>
    internal static ServerReward KeepRewards(ServerProfileData profile)
    {
        if (!IsBattlePassActual(profile) || GetRewardsForBattlePass(profile) is not { } left || left.IsEmpty()) return new();
        var owed = profile.previousBattlePassReward ??= new();
        owed.Merge(left);
        return owed;
    }

    public static bool IsBattlePassActual(ServerProfileData profile) => BattlePassTemplateList.Contains(profile.battlePass?.id);
    public static bool IsBattlePassActive(ServerProfileData profile) =>
        BattlePassTemplateList.TryGetValue(profile.battlePass?.id, out var pass) && IsSeason(pass);
    static long StartOf(ServerBattlePassData pass) => Utils.GetTime(BattlePassTemplateList.Get(pass.id!).start.Before(Utils.GetCurrentDate()));
    public static string? GetActiveBattlePassId() => BattlePassTemplateList.FirstFiltered(IsSeason)?.id;
    static bool IsSeason(BattlePassTemplate pass) => Utils.IsDateInRange(Utils.GetCurrentDate(), pass.startDate, pass.endDate);

    /// <summary>Rewards that the player has earned in his battle pass but not collected.</summary>
    public static ServerReward GetRewardsForBattlePass(ServerProfileData profile)
    {
        var (owed, pass) = (new ServerReward(), profile.battlePass!);
        var template = BattlePassTemplateList.Get(pass.id!);
        for (var level = 0; level < template.milestones; level++)
        {
            var (repeats, tag) = (template.GetAdditionalDataForLevel(level), pass.GetBaseMilestoneRewardTag(level));
            if (IsGranted(repeats.repeatsFree))
                owed.Merge(RollMilestone(profile, ServerBattlePassData.FreeRewardTag(tag), pass.CalculateRewardCount(level, false)));
            if (pass.purchased && IsGranted(repeats.repeatsPremium))
                owed.Merge(RollMilestone(profile, ServerBattlePassData.PremiumRewardTag(tag), pass.CalculateRewardCount(level, true)));
        }
        return owed;
    }

    /// <summary>A negative number means that the milestone repeats endlessly.</summary>
    static bool IsGranted(int repeats) =>
        repeats > 0 && GameParameters.grabRegularRewardsForPreviousBattlePass
        || repeats < 0 && GameParameters.grabInfinityRewardsForPreviousBattlePass;

    internal static ServerReward? RollMilestone(ServerProfileData profile, string tag, int count)
    {
        if (count < 1) return null;
        var reward = RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(tag), profile);
        if (count > 1) reward.Scale(profile, count);
        return reward;
    }
}
