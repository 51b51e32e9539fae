/*
 * Changes the sailor's damage by mod while the anger lasts; Restore must pass the same mod to
 * cancel it.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class Berserk(AbstractBaseAbilityTemplate template) : AngryCrewAbility(template)
{
    protected override void Change() => crew.IncreaseDamage(mod);
    protected override void Restore() => crew.DecreaseDamage(mod);
    public override string[] GetValuesForLocalization() => [Sign + mod.GetString(), AbilityValues.Shown(duration)];
}
