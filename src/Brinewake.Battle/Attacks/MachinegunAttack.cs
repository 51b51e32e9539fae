namespace Brinewake.Battle.Attacks;

public sealed class MachinegunAttack : CannonAttack
{
    /// <summary>None for a miss, and for a burst that was sent back at a bare place.</summary>
    public AbstractItemNode? target
    {
        get;
        set
        {
            field = value;
            targetNode = value?.CurrentNode;
        }
    }

    public override AbstractItemNode? TargetUnitNode => target;

    public override void Perform(AttackResult result)
    {
        if (target != null) targetNode = target.CurrentNode;
        base.Perform(result);
    }
}
