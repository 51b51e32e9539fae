/*
 * Hurts or heals its holder with a fixed attack each time ItemTickBuff's cooldown runs out.
 * ParseParameters reads the amount, the damage type and the merge rule. Apply sends an attack
 * through DamageManager in which the holder is both owner and target. When an equal buff arrives,
 * TryMerge decides by mergeMod what happens to the remaining time.
 */
namespace Brinewake.Battle.Buffs;

/// <summary>Damages or heals its holder at intervals, like fire or poison.</summary>
public sealed class DamageTickBuff(AbstractBaseAbilityTemplate template) : ItemTickBuff(template)
{
    public enum MergeMod
    {
        [Name("none")] None,
        [Name("ignore")] Ignore,
        [Name("timer_sum")] TimerSum,
        [Name("timer_reset")] TimerReset,
    }

    const string ParamDamage = "damage";

    DataParameter damage = null!;
    DamageType damageType;
    MergeMod mergeMod;

    protected override void ParseParameters(AbilityValues parameters)
    {
        base.ParseParameters(parameters);
        damage = parameters.Parameter(ParamDamage);
        damageType = parameters.Enum<DamageType>("damage_type");
        mergeMod = parameters.Enum("merge_type", MergeMod.TimerReset);
        // The base constructor has already read the icon, so fire replaces only a missing entry,
        // not an explicit none.
        if (!parameters.Has("icon")) icon = ItemStateIcons.Icon.Fire;
    }

    public override bool CanBeApplied(AbstractEquipment item) => !item.ImmuneTo(damageType) && base.CanBeApplied(item);

    protected override void Apply()
    {
        // ItemTickBuff calls Apply only while there is a holder.
        var node = holder!.GraphNode;
        DamageManager.PerformeAttack(new ItemsFixedDamageAttack
        {
            damage = damage.ShareOf(holder.TotalHp),
            damageType = damageType,
            targets = [node],
            owner = node,
            targetShip = BattleLogic.ShipAt(node.CurrentNode),
            ignoreResist = damageType == DamageType.Heal,
        });
    }

    /// <summary>
    /// True means that this buff absorbs the other, even when nothing changes.
    /// </summary>
    public override bool TryMerge(ItemBuff buff)
    {
        if (mergeMod == MergeMod.None || buff is not DamageTickBuff other || !IsEqual(other)) return false;
        if (mergeMod == MergeMod.Ignore || !temporary) return true;
        // With 2 seconds left and a Duration of 5 on both, TimerSum gives 7 and TimerReset gives
        // 5. A permanent newcomer overrides either rule.
        if (!other.temporary) MakePermanent();
        else if (mergeMod == MergeMod.TimerSum) durationTimer += other.Duration;
        else if (mergeMod == MergeMod.TimerReset) ResetDuration();
        else throw new InvalidOperationException($"Unsupported merge mod {mergeMod}");
        return true;
    }

    /// <summary>
    /// Duration is not compared, so buffs that differ only in length still merge.
    /// </summary>
    bool IsEqual(DamageTickBuff other) =>
        Cooldown == other.Cooldown && damageType == other.damageType && damage.IsValuePercent == other.damage.IsValuePercent
        && Numbers.Approximately(damage.Get(), other.damage.Get());

    public override DataParameter? GetParameter(string paramName) => paramName == ParamDamage ? damage : base.GetParameter(paramName);

    public override string[] GetValuesForLocalization()
    {
        // 6 damage every 2 seconds is shown as 3.
        var perSecond = damage.Get() / Cooldown;
        return [damage.IsValuePercent ? AbilityValues.WholePercent(perSecond) : AbilityValues.Shown(perSecond), AbilityValues.Shown(Duration),
            AbilityValues.Shown(Cooldown)];
    }
}
