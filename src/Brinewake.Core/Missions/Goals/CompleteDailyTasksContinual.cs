namespace Brinewake.Core.Missions.Goals;

/// <summary>Counts the days on which all tasks were completed.</summary>
public sealed class CompleteDailyTasksContinual : AbstractCompleteDailyTasks
{
    public override bool IsMet(CommonEvent happened) =>
        base.IsMet(happened) && Mission!.LastUpdate < happened.playerData!.dailyTasks!.refreshTime - Utils.SECONDS_IN_DAY;
}
