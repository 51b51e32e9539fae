/*
 * Checks the four lists of tasks in two stages: first that the ids in their rows exist, then that
 * each task with known ids can be started and described. Run keeps the tables it is given in a
 * field, through which the other methods report, then goes through the lists and ends with the
 * names in the tables of goals, conditions and restrictions. Those names are compared with classes
 * and event types of the code. Faults are not returned but collected by the CheckedTables that the
 * caller passed in.
 */
using Brinewake.Core.Missions.Conditions;
using Brinewake.Core.Missions.Goals;
using Restriction = Brinewake.Core.Missions.Restriction;

namespace Brinewake.Program.Checks.Tables;

/// <summary>Every task can be given to players and can be completed. An invalid one would stop all players from logging in.</summary>
sealed class TasksCheck : ITableCheck
{
    /// <summary>These task types only make sense with the given condition.</summary>
    static readonly Dictionary<string, string> needs = new()
    {
        ["win_campaign_battle"] = "campaign_enemy",
        ["unlock_campaign_region"] = "campaign_map",
        ["complete_campaign_region"] = "campaign_map",
        ["unlock_skirmish_league"] = "skirmish_league_id",
    };

    /// <summary>What conditions listen to.</summary>
    readonly Names types = new("type of event", [.. Enum.GetNames<ServerEventType>().Select(NamedClasses<Condition>.IdOf)]);
    /// <summary>
    /// Keys of the English texts. The message about a word that was left untranslated in a
    /// description is made from them.
    /// </summary>
    readonly Names texts = new("text", [.. TextFiles.Of(GameLanguage.English).Select(text => text.Key)]);

    /// <summary>
    /// Null until Run sets it, so Run has to come before any other method of an instance.
    /// </summary>
    CheckedTables references = null!;

    public void Run(CheckedTables tables)
    {
        references = tables;
        Try("MissionTemplateList", MissionTemplateList.Iterator);
        Try("AchievementTemplateList", AchievementTemplateList.Iterator);
        Try("DailyTaskTemplateList", DailyTaskTemplateList.Iterator);
        Try("FactionMissionTemplateList", FactionMissionTemplateList.Iterator);
        CheckNames();
    }

    /// <summary>Conditions and restrictions are classes, which listen to events of certain types.</summary>
    void CheckNames()
    {
        // A goal has one event type and a condition has several, in baseTypes. Both are compared
        // with the same set of names, which lets the later comparison of a condition with its goal
        // work on equal spelling.
        var (goals, conditions) = (MissionBaseConditionTemplateList.Iterator, MissionConditionTemplateList.Iterator);
        references.Check("MissionBaseConditionTemplateList", goals, row => row.id, Classes<BaseCondition>("thing to count"));
        references.Check("MissionBaseConditionTemplateList", goals, row => row.type, types);
        references.Check("MissionConditionTemplateList", conditions, row => row.id, Classes<Condition>("condition"));
        references.Check("MissionConditionTemplateList", conditions, row => row.baseTypes, types);
        references.Check("MissionRestrictions", MissionRestrictionDataList.Iterator, row => row.id, Classes<Restriction>("restriction"));

        static Names Classes<T>(string kind) where T : class => new(kind, [.. NamedClasses<T>.Names]);
    }

    /// <summary>
    /// The two reference checks cover the whole list first. After that, a task goes on only if its
    /// goal and all its conditions exist: the next method looks conditions up without asking
    /// whether they are there, and a wrong id would otherwise be reported again as a failed start.
    /// </summary>
    void Try(string file, IEnumerable<AbstractMissionTemplate> tasks)
    {
        references.Check(file, tasks, task => task.baseConditionId, new("thing to count", MissionBaseConditionTemplateList.Iterator));
        references.Check(file, tasks, task => task.conditions, new("condition", MissionConditionTemplateList.Iterator));
        foreach (var task in tasks)
            if (MissionBaseConditionTemplateList.TryGetValue(task.baseConditionId, out var goal)
                && task.conditions.All(MissionConditionTemplateList.Contains))
                Try(file, task, goal);
    }

    void Try(string file, AbstractMissionTemplate task, MissionBaseConditionTemplate goal)
    {
        // Starting the task and reading its description share one callback, so an untranslated
        // word is thrown and handled in the same way as a failure of Initialize.
        references.Try(file, task.id, () =>
        {
            // A word with an underscore counts as a key that was left without a text: in 'Sink 3
            // ship_name_x' that is 'ship_name_x'. The first such word is enough to fail the task.
            new Trial().Initialize(task);
            if (Array.Find(task.GetDescription().Split(' '), word => word.Contains('_')) is { } bare) throw new BadDataException(texts.Miss(bare));
        });
        // Two conditions with one argument are a fault, and so is one condition with two. Two
        // empty arrays are fine.
        if (task.conditions.Length != task.conditionsArgs.Length)
            references.ComplainAt(file, task.id, "conditions_args", $"{task.conditions.Length} conditions need as many arguments");
        // A condition has to listen to the event type of the goal. If it lists a type that does
        // not exist, this comparison is left out, since CheckNames reports the wrong name and the
        // mismatch may just follow from it.
        foreach (var id in task.conditions)
            if (MissionConditionTemplateList.Get(id).baseTypes is var counted && !counted.Contains(goal.type) && counted.All(types.All.Contains))
                references.ComplainAt(file, task.id, "conditions", $"'{id}' cannot be a condition for '{task.baseConditionId}'");
        // Restrictions are compared for daily tasks alone, as the pattern has to match before
        // their arrays are read.
        if (task is DailyTaskTemplate daily && daily.restrictions.Length != daily.restrictionsArgs.Length)
            references.ComplainAt(file, task.id, "restrictions_args", $"{daily.restrictions.Length} restrictions need as many arguments");
        if (needs.TryGetValue(task.baseConditionId, out var condition) && !task.conditions.Contains(condition))
            references.Complain(file, task.id, $"'{task.baseConditionId}' is never done without the condition '{condition}'");
    }

    /// <summary>
    /// The least that makes AbstractMission usable: it has no reward sources and gives no reward,
    /// so a task can be started without handing anything out.
    /// </summary>
    sealed class Trial : AbstractMission
    {
        protected override RewardSourceTag[] RewardSourceTags => [];
        protected override ServerReward? GetReward(ServerProfileData profile) => null;
    }
}
