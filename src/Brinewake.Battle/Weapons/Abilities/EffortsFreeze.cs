namespace Brinewake.Battle.Weapons.Abilities;

/// <summary>What has been loaded stays loaded when the crew leave.</summary>
public sealed class EffortsFreeze(AbstractBaseAbilityTemplate template) : WeaponBattleAbility(template)
{
    public override WeaponAbilityType Type => WeaponAbilityType.EffortsFreeze;
    public override string[] GetValuesForLocalization() => [];
}
