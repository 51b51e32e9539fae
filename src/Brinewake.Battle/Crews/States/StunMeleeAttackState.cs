/*
 * Stuns the target after a blow that did not miss.
 */
namespace Brinewake.Battle.Crews.States;

public sealed class StunMeleeAttackState(StunAttack ability) : MeleeAttackState
{
    protected override void CrewMeleeAttackLogic()
    {
        // The base must run first, since it sets LastAttackMissed for this blow.
        base.CrewMeleeAttackLogic();
        if (!LastAttackMissed) attackTarget?.crew.Stun(ability.StunTime, ability.AnimationIndex);
    }
}
