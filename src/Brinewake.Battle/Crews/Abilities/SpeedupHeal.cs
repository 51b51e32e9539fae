/*
 * Pairs a multiplier with the counter that decides when it is due. TryApply only gives the yes or
 * no; the caller has to read Multiplier and use it itself.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class SpeedupHeal : CrewBattleAbility
{
    readonly ShotCounter counter;

    public SpeedupHeal(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (counter, Multiplier) = (new(values.Int("cooldown")), values.Float("mult"));
    }

    public float Multiplier { get; }
    public void Reset() => counter.Reset();
    public bool TryApply() => counter.TryApply();
    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(counter.Cooldown), AbilityValues.WholePercent(Multiplier)];
}
