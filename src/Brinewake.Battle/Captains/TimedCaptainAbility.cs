/*
 * Drives a cycle in which a subclass's Apply starts the effect and its Remove ends it.
 * OnBattleUpdate counts one timer down and calls Activate or Reset when it runs out. Boarding or
 * the end of battle leads to Finish, which ends the cycle.
 */
namespace Brinewake.Battle.Captains;

/// <summary>Alternates between a cooldown and a time of effect.</summary>
public abstract class TimedCaptainAbility : AbstractCaptainAbility
{
    protected readonly DataParameter cooldown, duration;
    /// <summary>
    /// Time left in the current phase, whether cooldown or effect.
    /// </summary>
    protected float timer;

    protected TimedCaptainAbility(AbstractBaseAbilityTemplate template) : base(template) =>
        (cooldown, duration) = (Upgradable("cooldown"), Upgradable("duration"));

    protected bool isActive { get; private set; }
    protected override AbilityHooks Hooks =>
        AbilityHooks.BattleStarted | AbilityHooks.BattleUpdate | AbilityHooks.BoardingStarted | AbilityHooks.BattleEnded;
    protected abstract void Apply();
    protected abstract void Remove();

    protected override void OnBattleStarted() => Reset();

    protected override void OnBattleUpdate(float deltaTime)
    {
        timer -= deltaTime;
        if (timer <= 0)
        {
            if (isActive) Reset();
            else Activate();
        }
        if (!isActive) abilityView?.UpdateProgress(timer / WaitOf(cooldown));
    }

    void Activate()
    {
        abilityView?.UpdateProgress(0);
        (isActive, timer) = (true, duration.Get());
        // State and timer are set first, so Apply already sees the ability as active.
        Apply();
        Cast();
    }

    void Reset()
    {
        timer = WaitOf(cooldown);
        Deactivate();
    }

    protected void Deactivate()
    {
        // Pairs each Remove with an earlier Apply. Reset at battle start and Finish during a
        // cooldown therefore undo nothing.
        if (!isActive) return;
        isActive = false;
        Remove();
    }

    protected override void OnBoardingStarted() => Finish();
    protected override void OnBattleEnded() => Finish();

    protected virtual void Finish()
    {
        StopListening();
        Deactivate();
    }
}
