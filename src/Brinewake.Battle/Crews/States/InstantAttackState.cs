/*
 * Changes the melee attack time for a single blow and takes the same change back on exit.
 */
namespace Brinewake.Battle.Crews.States;

/// <summary>A faster blow that directly follows a successful one.</summary>
public sealed class InstantAttackState(InstantReload ability) : MeleeAttackState
{
    public override void OnEnter(Crew crew)
    {
        // Set before the base call, so that the new time already holds in there.
        crew.ModifyParameter(Parameter.MeleeAttackTime, ability.AttackSpeedMod);
        base.OnEnter(crew);
    }

    public override void OnExit(Crew crew) => crew.RemoveParameterModification(Parameter.MeleeAttackTime, ability.AttackSpeedMod);
    protected override bool IsHit() => IsTargetInReach && Luck.Strikes(ability.Accuracy);

    protected override void CrewMeleeAttackLogic()
    {
        // Switched off first, so that this call cannot undo anything the blow does to the ability.
        ability.Deactivate();
        base.CrewMeleeAttackLogic();
    }
}
