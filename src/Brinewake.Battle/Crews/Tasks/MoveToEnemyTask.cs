/*
 * Sends a sailor to the node where a given enemy stands. The node is read from the enemy on each
 * query, so the target moves along with him.
 */
namespace Brinewake.Battle.Crews.Tasks;

public sealed class MoveToEnemyTask : AbstractMovingCrewTask
{
    readonly CrewNode targetEnemy;

    public CrewNode Enemy => targetEnemy;

    public MoveToEnemyTask(MoveToEnemyTaskTemplate template, Crew crew, CrewNode targetEnemy) : base(template, crew)
    {
        this.targetEnemy = targetEnemy;
        Start();
    }

    public override GraphNode TargetNode => targetEnemy.CurrentNode;
    protected override bool TargetCanBeOccupied => true;

    /// <summary>
    /// Being near is not enough: a sailor who shares his node has not arrived yet.
    /// </summary>
    public override bool TargetNodeReached() =>
        TargetNode.IsNear(Node.CurrentNode) && Node.CurrentNode.CrewCountInNode == 1 && GraphNode.OnSameShip(TargetNode, Node.CurrentNode);

    public override bool CanBeExecuted() => !targetEnemy.crew.IsDestroyed && !TargetNodeReached() && base.CanBeExecuted();
}
