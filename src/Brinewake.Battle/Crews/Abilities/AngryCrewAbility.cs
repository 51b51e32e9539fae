/*
 * Applies a temporary change to the sailor through Change and undoes it through Restore, both
 * supplied by subclasses. Positive damage starts it, battle updates count it down, and death,
 * timeout or battle end closes it. A timer above zero marks the change as in force, which keeps a
 * repeated hit from calling Change twice.
 */
namespace Brinewake.Battle.Crews.Abilities;

/// <summary>Damage changes the sailor's parameters for a while. Further damage only extends the time.</summary>
public abstract class AngryCrewAbility(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    protected readonly DataParameter mod = new(template.value1);
    protected readonly float duration = Utils.ParseFloat(template.value2);
    float timer;

    protected override AbilityHooks Hooks => AbilityHooks.BattleUpdate | AbilityHooks.BattleEnded;
    protected override bool WatchesHealth => true;
    protected abstract void Change();
    protected abstract void Restore();

    protected override void OnHealthChanged(DamageInfo damageInfo)
    {
        if (crew.IsDestroyed) OnBattleEnded();
        else if (damageInfo.damage > 0) Activate();
    }

    public void Activate()
    {
        // With a duration of 5, a hit at 2 seconds left sets 5 again without a second Change.
        if (timer <= 0) Change();
        timer = duration;
    }

    protected override void OnBattleUpdate(float deltaTime)
    {
        if (timer <= 0) return;
        timer -= deltaTime;
        if (timer <= 0) End();
    }

    public void Deactivate() { if (timer > 0) End(); }

    void End()
    {
        timer = 0;
        Restore();
    }

    protected override void OnBattleEnded()
    {
        Deactivate();
        StopWatchingHealth();
        StopListening();
    }

    protected string Sign => mod.Get() >= 0 ? "+" : "-";
}
