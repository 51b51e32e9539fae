/*
 * Strikes a melee blow marked as an ability attack, then applies the ability to the target.
 */
namespace Brinewake.Battle.Crews.States;

public sealed class RoughPushState(APRoughPush ability) : MeleeAttackState
{
    protected override bool isAbility => true;

    protected override AbstractAttack CreateAttack(bool applyMods)
    {
        var attack = base.CreateAttack(applyMods);
        attack.FromAPAbility = true;
        return attack;
    }

    protected override void CrewMeleeAttackLogic()
    {
        // The blow itself may carry him off.
        var isInReach = IsTargetInReach;
        base.CrewMeleeAttackLogic();
        // Reach alone decides, not LastAttackMissed, so the ability also follows a blow that
        // failed its accuracy check.
        if (!isInReach) return;
        ability.EnableEffect();
        ability.Apply(attackTarget);
    }
}
