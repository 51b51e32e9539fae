namespace Brinewake.Battle.Weapons.Abilities;

/// <summary>What has been loaded stays loaded when the crew leave.</summary>
public sealed class EffortsFreeze(AbstractBaseAbilityTemplate template) : WeaponBattleAbility(template)
{
    public override string[] GetValuesForLocalization() => [];
}
