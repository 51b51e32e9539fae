/*
 * Runs the cycle shared by the repair tasks. ActivateRepair opens a period and asks for a new
 * place, and TryChangeTargetNode answers with the choice of the subclass. Perform repairs until
 * the timer runs out and then opens the next period. When the work is done, the subclass calls
 * ForceFinish, which ends the cycle for good.
 */
namespace Brinewake.Battle.Crews.Tasks;

/// <summary>Repairs something, and looks for a better place to stand every few seconds.</summary>
public abstract class AbstractRepairTask(AbstractCrewTaskTemplate template, Crew crew, float crewRepairPower) : AbstractMovingCrewTask(template, crew)
{
    /// <summary>
    /// Null until a first place is found, and CanBeExecuted refuses until then.
    /// </summary>
    GraphNode? targetNode;
    bool finished;

    public override GraphNode? TargetNode => targetNode;
    public bool NeedChangeTargetNode { get; private set; }
    public float RepairTimer { get; private set; }
    protected abstract RepairType RepairType { get; }
    protected abstract GraphNode? CalcNewTargetNode();
    protected abstract void Repair(float deltaTime);

    public void ActivateRepair()
    {
        // Repair may have finished the work within the same Perform call, which leaves the timer
        // at -1. Without this test a new period would begin.
        if (finished) return;
        NeedChangeTargetNode = true;
        RepairTimer = GameParameters.crewRepairTime;
    }

    public bool TryChangeTargetNode()
    {
        // A failed search keeps the old place and leaves NeedChangeTargetNode as it was, so a
        // pending request stays open.
        if (CalcNewTargetNode() is not { } node) return false;
        targetNode = node;
        NeedChangeTargetNode = false;
        return true;
    }

    /// <summary>If somebody else has taken the place, or it burns, the sailor goes to another one instead of giving up the work.</summary>
    public override bool TargetNodeReachable() =>
        targetNode != null && Graph.CanStayAt(targetNode, Node.CurrentNode, Node.isPlayer) || TryChangeTargetNode();

    public void Perform(float deltaTime)
    {
        Repair(deltaTime);
        RepairTimer -= deltaTime;
        if (RepairTimer <= 0) ActivateRepair();
    }

    public float GetRepairValue(float deltaTime)
    {
        var speedup = Crew.GetBattleAbility<SpeedupRepair>() is { } ability && ability.TryApply(RepairType) ? ability.Multiplier : 1;
        // A multiplier of 2, a power of 3 and a deltaTime of 0.5 give 3.
        return speedup * crewRepairPower * deltaTime;
    }

    protected void ForceFinish()
    {
        NeedChangeTargetNode = false;
        RepairTimer = -1;
        finished = true;
    }

    public override bool CanBeExecuted() => targetNode != null && !finished && !Graph.HasEnemyCrewInNeighbourNodes(Node) && base.CanBeExecuted();
}
