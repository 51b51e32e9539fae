/*
 * Stuns crew members given to ApplyTo for the time read from value1; other items are ignored.
 */
namespace Brinewake.Battle.Utility;

public sealed class SpikesStun : AbstractBattleAbility, IUtilityAbility
{
    readonly float stunTime;
    readonly bool applyOnAllies;
    readonly int animationIndex;

    public SpikesStun(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (applyOnAllies, stunTime, animationIndex) = (values.Bool("apply_on_allies"), values.Float("stun_time"), values.Int("animation_index", 0));
    }

    public void ApplyTo(AbstractEquipment item)
    {
        // The side check is skipped when apply_on_allies is set, but the template's filter must
        // pass in either case.
        if (item is Crew crew && (applyOnAllies || item.GraphNode.isPlayer != IsPlayer) && Utils.FiltersCheck(item, template.filter, true))
            crew.Stun(stunTime, animationIndex);
    }

    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(stunTime)];
}
