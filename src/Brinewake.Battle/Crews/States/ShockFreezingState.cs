/*
 * Fires ranged shots that carry the ability and are marked as coming from it. The cost is taken
 * and the effect enabled on entry, before the first shot; on exit the ability is told that the
 * state was left.
 */
namespace Brinewake.Battle.Crews.States;

public sealed class ShockFreezingState(APAOEFreeze ability, List<AbstractItemNode> targets) : RangeAttackState(targets)
{
    protected override bool isAbility => true;
    protected override CrewBattleAbility CheckProjectileMods(Crew crew) => ability;

    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        ability.WithdrawUseCost();
        ability.EnableEffect();
    }

    protected override AbstractAttack CreateAttack(AbstractItemNode? target)
    {
        var attack = base.CreateAttack(target);
        attack.FromAPAbility = true;
        return attack;
    }

    public override void OnExit(Crew crew) => ability.OnStateLeft();
}
