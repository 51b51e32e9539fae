/*
 * Rolls the chance from value1 and, on success, puts the buff that value2 names on the item.
 */
namespace Brinewake.Battle.Weapons.Abilities;

public sealed class ScorchingFlame(AbstractBaseAbilityTemplate template) : WeaponBattleAbility(template)
{
    readonly float chance = Utils.ParseFloat(template.value1);

    public bool TryApply(AbstractEquipment item)
    {
        // Destroyed items are turned away before the roll is made.
        if (item.IsDestroyed || !Luck.Strikes(chance)) return false;
        item.ApplyBuff((ItemBuff)weapon.CreateAbilityFromTemplate(template.value2));
        return true;
    }

    public override string[] GetValuesForLocalization() => [AbilityValues.WholePercent(chance)];
}
