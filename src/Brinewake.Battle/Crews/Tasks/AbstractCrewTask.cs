namespace Brinewake.Battle.Crews.Tasks;

/// <summary>One sailor's commitment to an offer. It lives until the sailor drops it.</summary>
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
    /// <summary>Whether the sailor would still choose the same.</summary>
    public virtual bool CanBeExecuted() => Crew.BattleLogic!.taskList.GetNextTaskTemplate(Crew) == Template;
    public float CalcWeight() => Template.CalcWeight(Crew);
    public virtual string DebugInfo => GetType().Name;
}
