/*
 * Throws a ball that carries an ability. OnEnter pays the cost and starts the effect,
 * CheckProjectileMods supplies the ability for the projectile, and OnExit tells the ability that
 * the state is over.
 */
namespace Brinewake.Battle.Crews.States;

/// <summary>The ball itself does no damage; the ability acts where it lands.</summary>
public sealed class CannonballPowerThrowState(APCannonballPowerThrow ability, List<AbstractItemNode> targets) : ThrowableAttackState(targets)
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
        // The base attack is kept, and only its damage is multiplied away.
        attack.damageMultiplier = 0;
        return attack;
    }

    public override void OnExit(Crew crew) => ability.OnStateLeft();
}
