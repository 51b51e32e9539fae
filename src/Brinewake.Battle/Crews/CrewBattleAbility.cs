namespace Brinewake.Battle.Crews;

/// <summary>An ability of one sailor.</summary>
public abstract class CrewBattleAbility(AbstractBaseAbilityTemplate template) : AbstractBattleAbility(template), ICrewAbility
{
    protected Crew crew = null!;

    public CrewAbilityType Type => AbilityKind<CrewAbilityType>.Of(this);
    protected CrewNode Node => crew.CrewNode;

    /// <summary>Whether the ability follows the health of its sailor.</summary>
    protected virtual bool WatchesHealth => false;
    protected virtual void OnHealthChanged(DamageInfo damageInfo) { }

    public virtual void SetCrew(Crew crew)
    {
        this.crew = crew;
        if (!WatchesHealth) return;
        StopWatchingHealth();
        crew.onHealthChanged += OnHealthChanged;
    }

    protected void StopWatchingHealth() => crew.onHealthChanged -= OnHealthChanged;
}
