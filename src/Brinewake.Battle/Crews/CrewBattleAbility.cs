namespace Brinewake.Battle.Crews;

/// <summary>An ability of one sailor.</summary>
public abstract class CrewBattleAbility(AbstractBaseAbilityTemplate template) : AbstractBattleAbility(template), ICrewAbility
{
    protected Crew crew = null!;

    public CrewAbilityType Type => AbilityKind<CrewAbilityType>.Of(this);
    protected CrewNode Node => crew.CrewNode;

    /// <summary>Whether OnHealthChanged is called.</summary>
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

    // ---- hooks for the sailor's fight

    /// <summary>Replaces the state for the next melee attack.</summary>
    public virtual AbstractCrewState? MeleeAttack() => null;

    /// <summary>Replaces the state for the next ranged attack.</summary>
    public virtual AbstractCrewState? RangeAttack(List<AbstractItemNode> targets) => null;

    /// <summary>Whether the sailor evades a hit.</summary>
    public virtual bool Evades(DamageType type) => false;

    /// <summary>Called before an attack is performed or launched.</summary>
    public virtual void OnAttack(AbstractAttack attack) { }

    /// <summary>Called when the sailor has damaged somebody or something.</summary>
    public virtual void OnWounding(AbstractEquipment target, DamageInfo info) { }

    /// <summary>Called when the sailor has been damaged and survived.</summary>
    public virtual void OnWounded(DamageInfo info) { }

    public virtual void OnKill(AbstractAttack attack, AbstractEquipment killed, AttackResult result) { }
}
