/*
 * Fires a ranged attack whose projectile carries the given ability in place of one loaded from
 * skills, and passes the exit on to that ability.
 */
namespace Brinewake.Battle.Crews.States;

public sealed class KnockBackStunShotState(APKnockBackStunShot ability, List<AbstractItemNode> targets) : RangeAttackState(targets)
{
    protected override CrewBattleAbility CheckProjectileMods(Crew crew) => ability;

    protected override AbstractAttack CreateAttack(AbstractItemNode? target)
    {
        var attack = base.CreateAttack(target);
        attack.FromAPAbility = true;
        return attack;
    }

    public override void OnExit(Crew crew) => ability.OnExit();
}
