/*
 * Holds the counter behind abilities that work at intervals: the constructor builds it, OnInit
 * restarts it and TryApply asks it.
 */
namespace Brinewake.Battle.Crews.Abilities;

/// <summary>An ability that works every n-th time.</summary>
public abstract class CountedCrewAbility : CrewBattleAbility
{
    protected readonly ShotCounter counter;

    protected CountedCrewAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        counter = new(values.Int("cooldown"));
        // Comes before the subclass constructor body, so Read must not use fields set there.
        Read(values);
    }

    protected virtual void Read(AbilityValues values) { }
    protected override void OnInit() => Reset();
    public void Reset() => counter.Reset();
    public virtual bool TryApply() => counter.TryApply();
    protected string CooldownText => AbilityValues.Shown(counter.Cooldown);
    public override string[] GetValuesForLocalization() => [CooldownText];
}
