/*
 * Changes explosion damage for the chosen sides, if need be a limited number of times.
 * CanBeAppliedTo has to be asked first, since ModDamage does not check side or limit.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class ExplosionDamageMod : CrewBattleAbility
{
    readonly bool applyForEnemies, applyForAllies;
    readonly DataParameter additionalDamage;
    /// <summary>Negative for no limit.</summary>
    int targetsLimit;

    public ExplosionDamageMod(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (applyForEnemies, applyForAllies) = (values.Bool("apply_for_enemies"), values.Bool("apply_for_allies"));
        (additionalDamage, targetsLimit) = (values.Parameter("additional_damage"), values.Int("applies_limit", -1));
    }

    public bool CanBeAppliedTo(AbstractEquipment item) =>
        targetsLimit != 0 && (item.GraphNode.isPlayer == Node.isPlayer ? applyForAllies : applyForEnemies);

    public float ModDamage(float damage)
    {
        // A limit of 2 goes to 1 and then 0, where CanBeAppliedTo refuses; -1 is not reduced and
        // so never runs out.
        if (targetsLimit > 0) targetsLimit--;
        return damage + additionalDamage.ShareOf(damage);
    }

    public override string[] GetValuesForLocalization() => [additionalDamage.GetString(), AbilityValues.Shown(targetsLimit)];
}
