/*
 * Swaps a melee attack for a debuffing one when the inherited counter allows it.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class DebuffAttack(AbstractBaseAbilityTemplate template) : CountedCrewAbility(template)
{
    string[] debuffsId = [];

    public override AbstractCrewState? MeleeAttack() => TryApply() ? new States.DebuffMeleeAttackState(this) : null;
    protected override void Read(AbilityValues values) => debuffsId = values.List("debuffs_id");
    /// <summary>
    /// Each id must name a template that creates an ItemBuff, or the cast throws.
    /// </summary>
    public ItemBuff[] CreateDebuffs() => Array.ConvertAll(debuffsId, id => (ItemBuff)CrewAbilityTemplateList.Get(id).Create());
    public override string[] GetValuesForLocalization() => [CooldownText, .. AbilityHelper.BuffTexts(debuffsId)];
}
