/*
 * Follows a moving unit by taking its current node just before the cannon's attack is performed.
 */
namespace Brinewake.Battle.Attacks;

public sealed class MachinegunAttack : CannonAttack
{
    public AbstractItemNode? target;
    public override AbstractItemNode? TargetUnitNode => target;

    public override void Perform(AttackResult result)
    {
        // A hit needs target to be set; a miss keeps its targetNode.
        if (!isMiss) targetNode = target!.CurrentNode;
        base.Perform(result);
    }
}
