/*
 * Grants a counted repair bonus, optionally restricted to some repair types. TryApply only says
 * whether the bonus is due; the caller applies Multiplier.
 */
namespace Brinewake.Battle.Crews.Abilities;

/// <summary>Every n-th moment of a repair counts for more, starting with the first.</summary>
public sealed class SpeedupRepair : CrewBattleAbility
{
    readonly ShotCounter counter;
    readonly RepairType[] types;

    public SpeedupRepair(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (counter, Multiplier, types) = (new(values.Int("cooldown")), values.Float("mult"), values.Enums<RepairType>("types", true));
    }

    public float Multiplier { get; }
    public void Reset() => counter.Reset();
    /// <summary>
    /// An empty list admits every type. The type is tested before the counter, so a repair of an
    /// excluded type leaves the count untouched.
    /// </summary>
    public bool TryApply(RepairType type) => (types.Length == 0 || types.Contains(type)) && counter.TryApply();
    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(counter.Cooldown), AbilityValues.WholePercent(Multiplier)];
}
