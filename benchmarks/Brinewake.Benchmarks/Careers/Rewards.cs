/*
 * Goes through missions, achievements, daily tasks and the battle pass in turn, and claims what is
 * completed but not yet claimed. Functions that are not open are skipped without a request. A
 * refused claim throws in Rules.Ask and so ends the whole collection.
 */
namespace Brinewake.Benchmarks.Careers;

/// <summary>Collects all rewards that are waiting: for tasks, from the season, and the harbour's income.</summary>
static class Rewards
{
    public static void Collect(Rules rules)
    {
        // Read once, so a function that opened through a claim below would be visited only on the
        // next call.
        var open = rules.Open;
        if (open.Contains(Functions.Missions))
            foreach (var task in Waiting(rules.Ask<MissionsGetDataResponse>(new MissionsGetDataRequest()).tasks))
                rules.Ask<BaseResponse>(new MissionClaimRewardRequest(task));
        if (open.Contains(Functions.Achievements))
            foreach (var task in Waiting(rules.Ask<MissionsGetDataResponse>(new AchievementsGetDataRequest()).tasks))
                rules.Ask<BaseResponse>(new AchievementClaimRewardRequest(task));
        if (open.Contains(Functions.DailyTasks))
        {
            foreach (var task in Waiting(rules.Ask<DailyTasksGetDataResponse>(new DailyTaskGetDataRequest()).tasks))
                rules.Ask<BaseResponse>(new DailyTaskClaimRewardRequest(task));
            // Asked for again, so that the milestones are seen as they stand after the claims
            // above.
            foreach (var step in rules.Ask<DailyTasksGetDataResponse>(new DailyTaskGetDataRequest()).milestones
                .Where(step => step.isAvailable && !step.isRewardClaimed))
                rules.Ask<BaseResponse>(new DailyTasksMilestoneClaimRewardRequest(step.id));
        }
        if (!open.Contains(Functions.BattlePass) || rules.Me.battlePass is not { } pass) return;
        // Client is converted from the profile anew for each step, so the count takes earlier
        // claims into account.
        for (var step = 0; step < BattlePassTemplateList.Get(pass.id!).milestones; step++)
            if (rules.Client.battlePass!.CalculateRewardCount(step, false) > 0)
                rules.Ask<BaseResponse>(new BattlePassCollectRewardRequest(step, false));
    }

    static IEnumerable<string> Waiting(IEnumerable<ServerMissionData> tasks) =>
        tasks.Where(task => task is { isCompleted: true, isRewardClaimed: false }).Select(task => task.templateId!);
}
