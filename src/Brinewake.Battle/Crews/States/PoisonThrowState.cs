/*
 * Throws projectiles that carry the ability at the target's node; the effect is enabled once the
 * base entry is done, and the cost is taken on leaving.
 */
namespace Brinewake.Battle.Crews.States;

public sealed class PoisonThrowState(APPoisonThrow ability, List<AbstractItemNode> targets) : ThrowableAttackState(targets)
{
    protected override bool isAbility => true;
    protected override CrewBattleAbility CheckProjectileMods(Crew crew) => ability;

    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        ability.EnableEffect();
    }

    public override void OnExit(Crew crew)
    {
        ability.WithdrawUseCost();
        ability.OnStateLeft();
    }
}
