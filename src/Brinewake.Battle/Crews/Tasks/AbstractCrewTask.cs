namespace Brinewake.Battle.Crews.Tasks;

/// <summary>A task taken by one sailor. It exists until he drops it.</summary>
public abstract class AbstractCrewTask(AbstractCrewTaskTemplate template, Crew crew)
{
    public AbstractCrewTaskTemplate Template { get; } = template;
    public Crew Crew { get; } = crew;
    public bool Started { get; private set; }
    public CrewTaskType Type => Template.Type;
    protected CrewNode Node => Crew.CrewNode;
    protected BattleGraph Graph => Crew.BattleLogic!.graph;

    public virtual void Start() => Started = true;
    public virtual void Stop() { }
    /// <summary>Whether the sailor would still choose this task.</summary>
    public virtual bool CanBeExecuted() => Crew.BattleLogic!.taskList.GetNextTaskTemplate(Crew) == Template;
    public float CalcWeight() => Template.CalcWeight(Crew);
    public virtual string DebugInfo => GetType().Name;
}
