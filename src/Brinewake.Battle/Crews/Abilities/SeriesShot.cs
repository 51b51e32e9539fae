/*
 * Offers SeriesShotAttackState for a ranged attack when the count in CountedCrewAbility allows it,
 * and null otherwise. The state receives the targets and this ability, whose settings Read fills
 * from the template.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class SeriesShot(AbstractBaseAbilityTemplate template) : CountedCrewAbility(template)
{
    public float SideDamageMult { get; private set; }
    public int SearchDistance { get; private set; }
    public int Radius { get; private set; }
    public float AnimationSpeed { get; private set; }

    public override AbstractCrewState? RangeAttack(List<AbstractItemNode> targets) =>
        TryApply() ? new States.SeriesShotAttackState(targets, this) : null;

    /// <summary>At speed 0 the animation would never reach its shot.</summary>
    protected override void Read(AbilityValues values)
    {
        (SideDamageMult, SearchDistance, Radius) = (values.Float("side_damage_mult"), values.Int("search_distance"), values.Int("radius"));
        // Only a value above 0 is kept: 1.5 stays, while 0 and -2 both become 1.
        AnimationSpeed = values.Float("anim_speed") is > 0 and var speed ? speed : 1;
    }

    public override string[] GetValuesForLocalization() => [CooldownText, AbilityValues.WholePercent(SideDamageMult)];
}
