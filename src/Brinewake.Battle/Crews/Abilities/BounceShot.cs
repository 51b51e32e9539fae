/*
 * Makes every n-th loaded shot bounce; TryLoad decides by the counter, while CreateFlight only
 * supplies the settings and does not check it.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class BounceShot : CrewBattleAbility
{
    readonly ApplyEachCounter counter;
    readonly float edgeFlightTime;

    public BounceShot(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (counter, Count, edgeFlightTime) =
            (new(values.Int("apply_each")), values.Int("bounce_count", 1), values.Float("bounce_edge_flight_time", -1));
    }

    public int Count { get; }
    public override bool TryLoad() => TryApply();
    public override IExtension? CreateFlight() => GetBounceSettings();
    public void ResetCooldown() => counter.Reset();
    /// <summary>
    /// With apply_each 3, two calls return false and the third true, after which the count starts
    /// over.
    /// </summary>
    public bool TryApply() => counter.TryApply();
    public BounceSettings GetBounceSettings() => new(Count, edgeFlightTime, null);
    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(counter.ApplyEach)];
}
