/*
 * Strikes several blows in a row at one target, with its own animation speed and a changed attack
 * time, both undone on exit.
 */
namespace Brinewake.Battle.Crews.States;

public sealed class SeriesMeleeAttackState(AttackSeries ability) : MeleeAttackState
{
    int attacksLeft = ability.AttacksCount;

    public override void OnEnter(Crew crew)
    {
        crew.model?.SetAnimationSpeed(ability.TimeSpeedUp);
        crew.ModifyParameter(Parameter.MeleeAttackTime, ability.AttackSpeedMod);
        base.OnEnter(crew);
    }

    public override void OnExit(Crew crew)
    {
        crew.model?.SetAnimationSpeed(1);
        crew.RemoveParameterModification(Parameter.MeleeAttackTime, ability.AttackSpeedMod);
    }

    protected override AbstractAttack CreateAttack(bool applyMods)
    {
        var attack = base.CreateAttack(applyMods);
        // attacksLeft drops only after the blow, so in a series of three the multiplier is asked
        // for 0, 1 and 2.
        attack.damageMultiplier = ability.CalcDamageMult(ability.AttacksCount - attacksLeft);
        return attack;
    }

    protected override void CrewMeleeAttackLogic()
    {
        base.CrewMeleeAttackLogic();
        attacksLeft = IsTargetInReach && attackTarget is { crew.IsDestroyed: false } ? attacksLeft - 1 : 0;
        if (attacksLeft <= 0) return;
        // The base logic has ended the blow and restarted the reload, so both are undone here for
        // the next one.
        attackInProgress = true;
        Attacker.model?.SetAnimationSpeed(ability.TimeSpeedUp);
        Attacker.ForceMeleeAttackReady();
    }
}
