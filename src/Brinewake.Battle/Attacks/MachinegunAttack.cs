namespace Brinewake.Battle.Attacks;

public sealed class MachinegunAttack : CannonAttack
{
    /// <summary>Null for a miss, and for a reflected burst that hits an empty place.</summary>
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
