/*
 * Throws an unstoppable projectile that carries the ability; the effect is enabled on entry, and
 * on exit the cost is taken and the effect disabled.
 */
namespace Brinewake.Battle.Crews.States;

public sealed class SpearThrowState(APSpearThrow ability, List<AbstractItemNode> targets) : RangeAttackState(targets)
{
    protected override bool isAbility => true;

    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        ability.EnableEffect();
    }

    protected override AbstractAttack CreateAttack(AbstractItemNode? target)
    {
        var crew = crewNode.crew;
        // Aims at the item itself, where ThrowableAttackState aims at its node. The ability is set
        // directly, so CheckProjectileMods is not called and no skill loads a projectile.
        var attack = new ThrowableAttack
        {
            crewNode = crewNode,
            targetItemNode = target,
            owner = crewNode,
            damageType = crew.RangeDamageType,
            projectileAbility = ability,
            targetShip = target == null ? crew.BattleLogic.OpponentOf(crewNode.isPlayer) : crew.BattleLogic.ShipAt(target.CurrentNode),
            Unstopable = true,
            FromAPAbility = true,
        };
        ApplyAttackMods(crew, attack);
        return attack;
    }

    public override void OnExit(Crew crew)
    {
        ability.WithdrawUseCost();
        ability.DisableEffect(false);
    }
}
