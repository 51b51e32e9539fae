/*
 * Puts a fresh DamageTickBuff, built from the ability's own template, on the item given to
 * ApplyTo, and borrows that buff's texts for localization.
 */
namespace Brinewake.Battle.Utility;

/// <summary>An addition to SpikesBaseAbility; the row also describes the bleeding.</summary>
public sealed class SpikesBleed(AbstractBaseAbilityTemplate template) : AbstractBattleAbility(template), IUtilityAbility
{
    readonly bool applyOnAllies = new AbilityValues(template.value1).Bool("apply_on_allies");

    public void ApplyTo(AbstractEquipment item)
    {
        // Items of the owner's side are skipped unless apply_on_allies is set.
        if (applyOnAllies || item.GraphNode.isPlayer != IsPlayer) item.ApplyBuff(new DamageTickBuff(template));
    }
    public override string[] GetValuesForLocalization() => new DamageTickBuff(template).GetValuesForLocalization();
}
