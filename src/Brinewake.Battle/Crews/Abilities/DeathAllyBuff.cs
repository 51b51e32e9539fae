/*
 * Gives all listed buffs to an item that the base class hands to ApplyTo; this class does not
 * choose the items.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class DeathAllyBuff(AbstractBaseAbilityTemplate template) : AbstractDeathAllyAbility(template)
{
    string[] buffIds = [];

    protected override void ReadParameters(AbilityValues values) => buffIds = values.List("buffs_id");
    protected override void ApplyTo(AbstractEquipment item) => Array.ForEach(buffIds, id => AbilityHelper.GiveBuff(item, id));
    public override string[] GetValuesForLocalization() => AbilityHelper.BuffTexts(buffIds);
}
