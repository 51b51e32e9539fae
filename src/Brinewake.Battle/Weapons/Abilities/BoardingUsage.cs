namespace Brinewake.Battle.Weapons.Abilities;

public sealed class BoardingUsage(AbstractBaseAbilityTemplate template) : WeaponBattleAbility(template)
{
    public override WeaponAbilityType Type => WeaponAbilityType.BoardingUsage;
    public override string[] GetValuesForLocalization() => [];
}
