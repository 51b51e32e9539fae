/*
 * Starts every task of four lists on trial and collects what goes wrong. Run opens the tables,
 * hands each list to Try and returns the faults that have gathered in the shared references.
 */
namespace Brinewake.Program.Checks;

/// <summary>Every task can be given to players and can be completed. An invalid one would stop all players from logging in.</summary>
sealed class TasksCheck : IContentCheck
{
    /// <summary>These task types only make sense with the given condition.</summary>
    static readonly Dictionary<string, string> needs = new()
    {
        ["win_campaign_battle"] = "campaign_enemy",
        ["unlock_campaign_region"] = "campaign_map",
        ["complete_campaign_region"] = "campaign_map",
        ["unlock_skirmish_league"] = "skirmish_league_id",
    };

    readonly References references = new();

    public string Name => "tasks";

    public IEnumerable<string> Run()
    {
        // Has to be open before the lists are read, and stays so until Run returns.
        using var world = TableWorld.Open();
        Try("MissionTemplateList", MissionTemplateList.Iterator);
        Try("AchievementTemplateList", AchievementTemplateList.Iterator);
        Try("DailyTaskTemplateList", DailyTaskTemplateList.Iterator);
        Try("FactionMissionTemplateList", FactionMissionTemplateList.Iterator);
        return references.Faults;
    }

    void Try(string file, IEnumerable<AbstractMissionTemplate> tasks)
    {
        foreach (var task in tasks)
        {
            // Four kinds of exception count as faults of the row, and the loop goes on with the
            // next task. Any other kind leaves Run and ends the check.
            try { new Trial().Initialize(task); }
            catch (Exception fault) when (fault is InvalidOperationException or InvalidCastException or FormatException or BadDataException)
            {
                references.Complain(file, task.id, fault.Message);
            }
            // Stands outside the try, so a task that could not be started is still tested for its
            // condition and can yield two faults.
            if (needs.TryGetValue(task.baseConditionId, out var condition) && !task.conditions.Contains(condition))
                references.Complain(file, task.id, $"'{task.baseConditionId}' is never done without the condition '{condition}'");
        }
    }

    /// <summary>
    /// Fills in what AbstractMission demands, without any rewards, so that Initialize can run.
    /// </summary>
    sealed class Trial : AbstractMission
    {
        protected override RewardSourceTag[] RewardSourceTags => [];
        protected override ServerReward? GetReward(ServerProfileData profile) => null;
    }
}
