namespace Brinewake.Battle.Crews.Tasks;

/// <summary>All the work there is on both decks. Every sailor picks from this one list.</summary>
public sealed class TaskList
{
    readonly List<AbstractCrewTaskTemplate> tasks =
    [
        new JumpToOpponentShipTaskTemplate(), new MoveToEnemyTaskTemplate(), new MeleeAttackTaskTemplate(), new RangeAttackTaskTemplate(),
        new HideTaskTemplate(), new MoveToEmptyNodeTaskTemplate(), new KamikazeTaskTemplate(),
    ];

    public IReadOnlyList<AbstractCrewTaskTemplate> Tasks => tasks;

    /// <summary>The same offer is listed once; a repeated one at most refreshes it.</summary>
    public void AddCrewTask(AbstractCrewTaskTemplate template)
    {
        foreach (var listed in tasks)
        {
            if (!listed.IsSameOffer(template)) continue;
            listed.TryUpdate(template);
            return;
        }
        tasks.Add(template);
    }

    /// <summary>Priority decides first, weight only among equals. What the sailor does now sets the bar.</summary>
    public AbstractCrewTaskTemplate? GetNextTaskTemplate(Crew crew)
    {
        AbstractCrewTaskTemplate? leader = null;
        var bar = crew.currentTask == null ? -1 : crew.GetTaskPriority(crew.currentTask.Type);
        // A gun far away weighs less than nothing for clumsy hands, and still has to be served.
        var leadingWeight = float.MinValue;
        bool? isBeset = null;
        for (var i = 0; i < tasks.Count; i++)
        {
            var template = tasks[i];
            var priority = crew.GetTaskPriority(template.Type);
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
