/*
 * Strikes the inherited blow and then puts the ability's debuffs on the target, but only if the
 * blow damaged it.
 */
namespace Brinewake.Battle.Crews.States;

public sealed class DebuffMeleeAttackState(DebuffAttack ability) : MeleeAttackState
{
    protected override AttackResult PerformAttack(AbstractAttack attack)
    {
        var result = base.PerformAttack(attack);
        if (attack.TargetUnitNode is { Item: var item } && result.WasDamaged(item))
            foreach (var buff in ability.CreateDebuffs()) item.ApplyBuff(buff);
        return result;
    }
}
