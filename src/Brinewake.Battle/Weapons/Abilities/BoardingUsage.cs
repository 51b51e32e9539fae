/*
 * A marker ability: it holds no data and shows no values.
 */
namespace Brinewake.Battle.Weapons.Abilities;

public sealed class BoardingUsage(AbstractBaseAbilityTemplate template) : WeaponBattleAbility(template)
{
    public override string[] GetValuesForLocalization() => [];
}
