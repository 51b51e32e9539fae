/*
 * Switches the sailor's time multiplier between a boosted and a normal phase, beginning with the
 * boost as soon as the crew is set. Switch changes phase, timer and multiplier together, and the
 * battle update calls it when the timer runs out. Death or battle end stops the alternation.
 */
namespace Brinewake.Battle.Crews.Abilities;

/// <summary>Alternates between fast and normal speed.</summary>
public sealed class Boost : CrewBattleAbility
{
    readonly float cooldown, duration, timeMultiplier;
    float timer;
    bool isActive;

    public Boost(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (cooldown, duration, timeMultiplier) = (values.Float("cooldown"), values.Float("duration"), Utils.ParseFloat(template.value2));
    }

    protected override AbilityHooks Hooks => AbilityHooks.BattleUpdate | AbilityHooks.BattleEnded;
    protected override bool WatchesHealth => true;

    public override void SetCrew(Crew crew)
    {
        // Switch works on the crew field, so the base call has to come first.
        base.SetCrew(crew);
        Switch(true);
    }

    void Switch(bool active)
    {
        (isActive, timer) = (active, active ? duration : cooldown);
        crew.TimeMultiplier = active ? timeMultiplier : 1;
    }

    protected override void OnHealthChanged(DamageInfo damageInfo) { if (crew.IsDestroyed) OnBattleEnded(); }

    protected override void OnBattleUpdate(float deltaTime)
    {
        timer -= deltaTime;
        // Overshoot is dropped: with 0.1 left and a step of 0.3, the next phase still gets its
        // full length.
        if (timer <= 0) Switch(!isActive);
    }

    protected override void OnBattleEnded()
    {
        StopWatchingHealth();
        StopListening();
    }

    public override string[] GetValuesForLocalization() =>
        [AbilityValues.Shown(cooldown), AbilityValues.Shown(timeMultiplier), AbilityValues.Shown(duration)];
}
