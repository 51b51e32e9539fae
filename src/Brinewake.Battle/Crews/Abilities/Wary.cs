/*
 * Changes the sailor's sitting and standing multipliers together, so the effect does not depend on
 * his posture. The base class decides when to call Change and Restore.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class Wary(AbstractBaseAbilityTemplate template) : AngryCrewAbility(template)
{
    protected override void Change()
    {
        crew.ModifyParameter(Parameter.SittingAccuracyMult, mod);
        crew.ModifyParameter(Parameter.StandingAccuracyMult, mod);
    }

    /// <summary>
    /// Has to mirror Change exactly, or a modification would outlast the effect.
    /// </summary>
    protected override void Restore()
    {
        crew.RemoveParameterModification(Parameter.SittingAccuracyMult, mod);
        crew.RemoveParameterModification(Parameter.StandingAccuracyMult, mod);
    }

    public override string[] GetValuesForLocalization() => [Sign + AbilityValues.WholePercent(MathF.Abs(mod.Get())), AbilityValues.Shown(duration)];
}
