/*
 * Takes the place from its target item when it is performed, so the flame follows a target that
 * has moved, then lets ScorchingFlame act on that item.
 */
namespace Brinewake.Battle.Attacks;

public sealed class FlamethrowerAttack : CannonAttack
{
    public AbstractItemNode target = null!;
    public override AbstractItemNode? TargetUnitNode => target;

    public override void Perform(AttackResult result)
    {
        targetNode = target.CurrentNode;
        base.Perform(result);
        Weapon.GetBattleAbility<ScorchingFlame>()?.TryApply(target.Item);
    }
}
