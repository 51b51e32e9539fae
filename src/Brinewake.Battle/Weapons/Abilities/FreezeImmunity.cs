/*
 * A marker ability without data; both text methods return empty arrays, upgrades included.
 */
namespace Brinewake.Battle.Weapons.Abilities;

public sealed class FreezeImmunity(AbstractBaseAbilityTemplate template) : WeaponBattleAbility(template)
{
    public override string[] GetValuesForLocalization() => [];
    public override string[] GetUpgradeValuesForLocalization(int level) => [];
}
