namespace Brinewake.Battle.Crews.TaskTemplates;

/// <summary>A task on offer: who can take it, how attractive it is, and when it is over.</summary>
public abstract class AbstractCrewTaskTemplate
{
    public abstract CrewTaskType Type { get; }
    public virtual bool CanBeExecutedInBoarding => false;
    public virtual bool CanBeExecutedWithEnemyAmongNeighbours => false;
    public virtual bool CanBeExecutedInFire => false;
    /// <summary>If set, only this sailor can take the task.</summary>
    public virtual CrewNode? SpecificCrew => null;
    /// <summary>If set, the task can only be done here, and nobody goes there while it burns.</summary>
    protected virtual GraphNode? Place => null;

    public abstract bool ShouldBeRemoved();
    public abstract AbstractCrewTask GenerateTask(Crew crew);
    protected abstract bool ExecuteAdditionalCheck(Crew crew);
    public virtual bool IsSameOffer(AbstractCrewTaskTemplate other) => other.Type == Type;
    public virtual void TryUpdate(AbstractCrewTaskTemplate other) { }
    /// <summary>Higher is better.</summary>
    public virtual float CalcWeight(Crew crew) => 0;

    /// <param name="isBeset">Whether an enemy stands beside the sailor. It is calculated by the first offer that needs it and reused by the
    /// others.</param>
    public bool CanBeExecuted(Crew crew, ref bool? isBeset) => ExecuteBaseChecks(crew, ref isBeset) && ExecuteAdditionalCheck(crew);

    bool ExecuteBaseChecks(Crew crew, ref bool? isBeset)
    {
        if (SpecificCrew is { } chosen && chosen.crew != crew || !crew.TaskAvailable(Type)) return false;
        if (crew.BattleLogic!.boardingStarted && !CanBeExecutedInBoarding) return false;
        var (node, graph) = (crew.CrewNode, crew.BattleLogic.graph);
        if (!CanBeExecutedWithEnemyAmongNeighbours && !crew.IgnoreAttackers && (isBeset ??= graph.HasReachableEnemyCrewNodeAmongNeighbours(node)))
            return false;
        if (CanBeExecutedInFire) return true;
        // Whoever runs through flames must not stop in them.
        var isPassing = crew.IsMoving && crew.currentTask?.Template == this;
        return (isPassing || !graph.NodeInFire(node.CurrentNode)) && (Place is not { } place || !graph.NodeInFire(place));
    }
}
