namespace Brinewake.Battle.Weapons.Abilities;

public sealed class FreezeImmunity(AbstractBaseAbilityTemplate template) : WeaponBattleAbility(template)
{
    public override WeaponAbilityType Type => WeaponAbilityType.FreezeImmunity;
    public override string[] GetValuesForLocalization() => [];
    public override string[] GetUpgradeValuesForLocalization(int level) => [];
}
