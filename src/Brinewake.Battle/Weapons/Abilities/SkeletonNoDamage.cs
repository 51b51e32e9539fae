/*
 * Gives a skeleton the buff that value1 names; the cast requires that template to yield an
 * ItemBuff.
 */
namespace Brinewake.Battle.Weapons.Abilities;

public sealed class SkeletonNoDamage(AbstractBaseAbilityTemplate template) : WeaponBattleAbility(template)
{
    public void TryApply(Crew skeleton) => skeleton.ApplyBuff((ItemBuff)skeleton.CreateAbilityFromTemplate(template.value1));
    public override string[] GetValuesForLocalization() => AbilityHelper.BuffTexts([template.value1]);
}
