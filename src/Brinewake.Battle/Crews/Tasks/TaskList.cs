namespace Brinewake.Battle.Crews.Tasks;

/// <summary>All tasks on both decks. Every sailor chooses from this list.</summary>
public sealed class TaskList
{
    /// <summary>With their types, since these alone rule out most tasks.</summary>
    readonly List<(CrewTaskType Type, AbstractCrewTaskTemplate Template)> tasks = [];

    public IReadOnlyList<AbstractCrewTaskTemplate> Tasks => [.. tasks.Select(task => task.Template)];

    public TaskList()
    {
        AbstractCrewTaskTemplate[] always =
        [
            new JumpToOpponentShipTaskTemplate(), new MoveToEnemyTaskTemplate(), new MeleeAttackTaskTemplate(), new RangeAttackTaskTemplate(),
            new HideTaskTemplate(), new MoveToEmptyNodeTaskTemplate(), new KamikazeTaskTemplate(),
        ];
        foreach (var template in always) AddCrewTask(template);
    }

    /// <summary>Each task is listed once; adding it again only updates it.</summary>
    public void AddCrewTask(AbstractCrewTaskTemplate template)
    {
        foreach (var (_, listed) in tasks)
        {
            if (!listed.IsSameOffer(template)) continue;
            listed.TryUpdate(template);
            return;
        }
        tasks.Add((template.Type, template));
    }

    /// <summary>
    /// The highest priority wins; the weight only decides between equal ones. Tasks below the priority of the sailor's current task are ignored.
    /// </summary>
    public AbstractCrewTaskTemplate? GetNextTaskTemplate(Crew crew)
    {
        AbstractCrewTaskTemplate? leader = null;
        var bar = crew.currentTask == null ? -1 : crew.GetTaskPriority(crew.currentTask.Type);
        // Weights can be negative, for a distant gun and an unskilled sailor, and such a gun still has to be served.
        var leadingWeight = float.MinValue;
        bool? isBeset = null;
        for (var i = 0; i < tasks.Count; i++)
        {
            var (type, template) = tasks[i];
            var priority = crew.GetTaskPriority(type);
            if (priority < bar || priority < 0) continue;
            if (template.ShouldBeRemoved())
            {
                tasks.RemoveAt(i--);
                continue;
            }
            if (template.SpecificCrew is { } chosen && chosen.crew != crew) continue;
            var weight = template.CalcWeight(crew);
            if (priority == bar && weight <= leadingWeight || !template.CanBeExecuted(crew, ref isBeset)) continue;
            (leader, bar, leadingWeight) = (template, priority, weight);
        }
        return leader;
    }
}
