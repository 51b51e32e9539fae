namespace Brinewake.Battle.Crews.Abilities;

/// <summary>Sometimes takes cover behind the gun he serves, which is hit instead.</summary>
public sealed class Cautious(AbstractBaseAbilityTemplate template) : CountedCrewAbility(template)
{
    public override bool TryApply() => crew.currentTask is WeaponSpecialTask { Started: true } && base.TryApply();
}
