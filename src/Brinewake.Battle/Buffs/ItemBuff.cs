/*
 * Carries an effect from its template to an item and takes it away again. The constructor reads
 * the shared values and lets ParseParameters read the subclass's own. SetHolder attaches the icon,
 * the visual effect and the health listener, and OnBattleUpdate counts the time down. Finish
 * undoes SetHolder when time runs out, when the holder is destroyed, or on ForceFinish.
 */
namespace Brinewake.Battle.Buffs;

/// <summary>An effect that an item holds for a limited time, or permanently.</summary>
public abstract class ItemBuff : AbstractBattleAbility
{
    protected const string ParamDuration = "duration";

    protected DataParameter duration = null!;
    protected float durationTimer;
    protected bool temporary;
    protected ItemStateIcons.Icon icon;
    protected AbstractEquipment? holder;
    readonly AbilityEffect effect;

    protected ItemBuff(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        duration = values.Parameter(ParamDuration, "0");
        // A duration of zero or less makes the buff permanent.
        temporary = duration.Get() > 0;
        durationTimer = duration.Get();
        icon = values.Enum("icon", ItemStateIcons.Icon.None);
        effect = new(values.Text("fx", ""));
        // Called last so that a subclass can replace values read above. Its field initializers
        // have already run, but its constructor body has not.
        ParseParameters(values);
    }

    public CrewAbilityType Type => AbilityKind<CrewAbilityType>.Of(this);
    public float Duration => duration.Get();
    protected override AbilityHooks Hooks => AbilityHooks.BattleUpdate;
    protected virtual void ParseParameters(AbilityValues parameters) { }
    public virtual bool CanBeApplied(AbstractEquipment item) => targetFilter.CanBeAppliedTo(item);
    /// <summary>Merges an equal buff that is applied later.</summary>
    public abstract bool TryMerge(ItemBuff buff);

    public virtual void SetHolder(AbstractEquipment holder)
    {
        this.holder = holder;
        holder.onHealthChanged += OnHolderHealthChanged;
        if (icon != ItemStateIcons.Icon.None) holder.Model?.ShowStateIcon(icon);
        effect.Attach(holder.Model?.NormalModel);
        effect.Show();
    }

    void OnHolderHealthChanged(DamageInfo damageInfo)
    {
        if (holder is { IsDestroyed: true }) Finish();
    }

    protected override void OnBattleUpdate(float deltaTime)
    {
        if (!temporary) return;
        durationTimer -= deltaTime;
        // With a duration of 1 and steps of 0.5, the buff ends on the second update.
        if (durationTimer <= 0) Finish();
    }

    /// <summary>Does nothing the second time, since the giver may remove a buff that has already expired.</summary>
    public virtual void Finish()
    {
        // Clearing holder below makes a second call skip this block. A subclass that needs the
        // holder must read it before calling base.Finish.
        if (holder != null)
        {
            holder.RemoveBuff(this);
            holder.onHealthChanged -= OnHolderHealthChanged;
            if (icon != ItemStateIcons.Icon.None) holder.Model?.RemoveStateIcon(icon);
            holder = null;
        }
        StopListening();
        effect.Remove();
    }

    public void ForceFinish() => Finish();
    public void ResetDuration() { if (temporary) durationTimer = duration.Get(); }

    /// <summary>
    /// The duration of -1 agrees with the test in ApplyUpgrades, where only values above 0 are
    /// temporary.
    /// </summary>
    public void MakePermanent()
    {
        duration.ReplaceValue(-1);
        durationTimer = -1;
        temporary = false;
    }

    public override DataParameter? GetParameter(string paramName) => paramName == ParamDuration ? duration : base.GetParameter(paramName);

    public override void ApplyUpgrades(IEnumerable<IReadOnlyDictionary<string, string>> rawUpgradesData)
    {
        base.ApplyUpgrades(rawUpgradesData);
        // The base call may change duration, so both fields are derived again, and the countdown
        // restarts in full.
        temporary = duration.Get() > 0;
        durationTimer = duration.Get();
    }

    public override string[] GetValuesForLocalization() => [duration.ToString()];
}
