namespace Brinewake.Battle.Crews.Abilities;

/// <summary>Ducks behind the gun it serves.</summary>
public sealed class Cautious(AbstractBaseAbilityTemplate template) : CountedCrewAbility(template)
{
    public override bool TryApply() => crew.currentTask is WeaponSpecialTask { Started: true } && base.TryApply();
}
