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

    // ---- what it is asked in its sailor's fight

    /// <summary>Its own way to strike the next blow.</summary>
    public virtual AbstractCrewState? MeleeAttack() => null;

    /// <summary>Its own way to shoot next.</summary>
    public virtual AbstractCrewState? RangeAttack(List<AbstractItemNode> targets) => null;

    /// <summary>Whether the sailor escapes a hit.</summary>
    public virtual bool Evades(DamageType type) => false;

    /// <summary>A blow or a shot is about to leave the sailor's hand.</summary>
    public virtual void OnAttack(AbstractAttack attack) { }

    /// <summary>The sailor has hurt somebody or something.</summary>
    public virtual void OnWounding(AbstractEquipment target, DamageInfo info) { }

    /// <summary>The sailor has been hurt and lives.</summary>
    public virtual void OnWounded(DamageInfo info) { }

    public virtual void OnKill(AbstractAttack attack, AbstractEquipment killed, AttackResult result) { }
}
