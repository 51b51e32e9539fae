namespace Brinewake.Battle.Weapons.Abilities;

/// <summary>The gun keeps its reload progress when the crew leave.</summary>
public sealed class EffortsFreeze(AbstractBaseAbilityTemplate template) : WeaponBattleAbility(template)
{
    public override string[] GetValuesForLocalization() => [];
}
