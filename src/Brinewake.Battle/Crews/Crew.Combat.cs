/*
 * Settles what damage a sailor deals, whether he hits, whom he may shoot and what damage reaches
 * him. Incoming damage passes evasion and absorption in ApplyDamage before the base class applies
 * it; OnHealthChanged then either puts him into the dead state or tells his skills. Attack states
 * are chosen by asking the skills first and falling back on a default. The accuracy checks record
 * every attempt in shared tallies, so call them once per attempt and not merely to look.
 */
namespace Brinewake.Battle.Crews;

public partial class Crew
{
    /// <summary>
    /// Without a resurrection ability, ResurrectionUsed is true and zero HP destroys him. With an
    /// unused one he can be at zero HP and still not be destroyed.
    /// </summary>
    public override bool IsDestroyed => CurrentHp <= 0 && ResurrectionUsed;
    public bool ResurrectionUsed => ResurrectionAbility?.Used ?? true;

    // ---- blows and shots

    public virtual float GetMeleeAttackDamage(AbstractEquipment target) => WithCrit(meleeDamage.Get(), MeleeCritChance, MeleeCritMult);

    /// <summary>
    /// Both bonuses multiply: 10 damage with an explosive factor of 2 and a critical factor of 1.5
    /// gives 30.
    /// </summary>
    public virtual float GetRangeAttackDamage(AbstractEquipment target)
    {
        var damage = (target is Crew ? rangeDamageCrew : rangeDamageEquipment).Get();
        if (GetBattleAbility<ExplosiveBullets>() is { } bullets && Luck.Strikes(bullets.ApplyChance)) damage *= bullets.DamageMult;
        return WithCrit(damage, RangeCritChance, RangeCritMult);
    }

    float WithCrit(float damage, float chance, float multiplier)
    {
        if (!Luck.Strikes(chance)) return damage;
        model?.UIPanel?.ShowCritIndicator();
        return damage * multiplier;
    }

    public override float GetSumDamage() => meleeDamage.Get() + rangeDamageCrew.Get() + rangeDamageEquipment.Get();

    /// <summary>A sailor far below his nominal accuracy always hits, one far above always misses; in between, chance decides.</summary>
    public static bool AccuracyCheck(AccuracyInfo info, float accuracy, float dispersion) =>
        info.Ratio < accuracy - dispersion || info.Ratio <= accuracy + dispersion && Luck.Strikes(accuracy);

    public float RangeAttackAccuracy => TryApplyBoardingAccuracyMultiplier(rangeAccuracy.Get());

    public bool RangeAttackAccuracyCheck() => Succeeds(ref rangeAccuracyInfo, RangeAttackAccuracy, GameParameters.crewRangeAccDispersion);

    /// <summary>Only the attacker's own misses count for his ratio. Otherwise he would make up for what his targets dodge.</summary>
    public bool MeleeAttackAccuracyCheck(Crew target) =>
        Succeeds(ref meleeAccuracyInfo, MeleeAccuracy, GameParameters.crewMeleeAccDispersion) && Luck.Strikes(1 - target.MeleeDodgeChance);

    /// <summary>
    /// Follow must come first, or the check would use the ratio of an earlier accuracy. At accuracy
    /// 0.7 and dispersion 0.05 it starts from 70 of 100; after 21 hits in a row the ratio is 91 of
    /// 121, about 0.752, so the next check fails without a roll.
    /// </summary>
    static bool Succeeds(ref AccuracyInfo info, float accuracy, float dispersion)
    {
        info.Follow(accuracy);
        var success = AccuracyCheck(info, accuracy, dispersion);
        info.CheckDone(success);
        return success;
    }

    // ---- targets

    public override AbstractTargetWeightFunction[]? TargetSelectionWeights =>
        BattleLogic.boardingStarted && template.weightTargetSelectData is { useDifferentWeightsForBoarding: true } data
            ? TargetWeightFunctionFactory.Of(data.boardingFunctions) : base.TargetSelectionWeights;

    public override int AttackersLimit => BattleLogic.boardingStarted ? template.AttackersLimitBoarding : template.AttackersLimit;

    public bool CanBeRangeAttackTarget(AbstractItemNode item)
    {
        // A sailor who may not shoot before boarding can still aim at enemies on the ship he
        // stands on.
        if (!BattleLogic.boardingStarted && !template.canShootBeforeBoarding && !BeforeBoardingRangeTargetFilter(item)) return false;
        var type = item.Item.Data.Type;
        // An empty list of included types admits every type, and an exclusion wins over an
        // inclusion.
        return (template.rangeTargetsIncluded.Count == 0 || template.rangeTargetsIncluded.Contains(type))
            && !template.rangeTargetsExcluded.Contains(type)
            && item.Item is not Crew { IgnoreAsTargetForRangeAttacks: true };
    }

    bool BeforeBoardingRangeTargetFilter(AbstractItemNode item) => Graph.GraphNode.OnSameShip(item.CurrentNode, GraphNode.CurrentNode);

    public List<AbstractItemNode> CollectRangeAttackTargets()
    {
        var targets = BattleLogic.graph.GetFilteredItems(!GraphNode.isPlayer, CanBeRangeAttackTarget);
        return targets.Count == 0 ? targets : Utils.OrderTargetsByWeight(GraphNode, targets);
    }

    public bool HasRangeAttackTargets() => BattleLogic.graph.CheckFilteredItems(!GraphNode.isPlayer, CanBeRangeAttackTarget);

    // ---- being a target

    public float GetBodyPositionHitMultiplier() =>
        TryApplyBoardingAccuracyMultiplier((bodyPosition == BodyPosition.Sitting ? sittingAccuracyMultiplier : standingAccuracyMultiplier).Get());
    public bool SittingBehindShield() => bodyPosition == BodyPosition.Sitting && CrewNode.InDirectArmorSpecialNode();
    public bool FullyProtectedByShield() => SittingBehindShield() && CoverMultiplier == 0;
    /// <summary>
    /// Casts the current task without a test, so read it only after SittingBehindShield has
    /// returned true, as both users here do.
    /// </summary>
    float CoverMultiplier => ((AbstractArmorTask)currentTask!).Shield.CrewBehindHitMultiplier;

    public override float GetHitMultiplierAsRangeTarget() => GetBodyPositionHitMultiplier() * (SittingBehindShield() ? CoverMultiplier : 1);

    public override float GetHitMultiplierAsObstacle()
    {
        // An unbroken carried shield settles the result alone; posture and cover play no part.
        if (GetBattleAbility<ShieldBearer>() is { ShieldBroken: false } bearer)
            return TryApplyBoardingAccuracyMultiplier(bearer.GetObstacleHitMultiplier());
        var multiplier = GameParameters.crewAccuracyMultiplier;
        // A result of 1 leaves the hit chance of a shot passing him unchanged.
        return multiplier == 1 || FullyProtectedByShield() ? 1 : TryApplyBoardingAccuracyMultiplier(multiplier) * GetBodyPositionHitMultiplier();
    }

    public override bool CanBePierced() => GetBattleAbility<ShieldBearer>() is not { Piercable: false };
    public override void ResetForObstacleCollection() => usePierceAbility = false;

    // ---- taking damage

    public override float ApplyDamage(DamageInfo info)
    {
        // A blow that heals comes too late for a sailor whom his victim's explosion has killed.
        if (info.type == DamageType.Heal) return IsDestroyed ? 0 : base.ApplyDamage(info);
        // An undodgeable blow skips evasion only; it can still be absorbed below.
        if (!info.undodgeable && Evades(info.type))
        {
            model?.UIPanel?.ShowEvadeIndicator();
            return 0;
        }
        // Passed by reference, so a partial absorption can lower the damage that the base class
        // then applies.
        return Absorbed(ref info) ? 0 : base.ApplyDamage(info);
    }

    /// <summary>
    /// Skills may evade any type of damage, while the sailor's own dodge chance is rolled for
    /// bullets only.
    /// </summary>
    bool Evades(DamageType type) => Skills.Any(skill => skill.Evades(type)) || type == DamageType.Bullet && Luck.Value < RangeDodgeChance;

    protected override AbstractCrewTaskTemplate RepairOffer() => new HealTaskTemplate(this);

    protected override void OnHealthChanged(DamageInfo info)
    {
        base.OnHealthChanged(info);
        // Tests IsDestroyed rather than HP: a sailor at zero HP with an unused resurrection takes
        // the other branch, and his skills still hear of the blow.
        if (IsDestroyed)
        {
            ChangeCurrentTask(null);
            ChangeState(new States.DeadState());
        }
        else if (info.damage > 0) foreach (var skill in Skills) skill.OnWounded(info);
    }

    protected override void OnDamageInflicted(AbstractEquipment target, DamageInfo info)
    {
        if (info.damage > 0) foreach (var skill in Skills) skill.OnWounding(target, info);
    }

    // ---- attack states

    public virtual AbstractCrewState GetMeleeAttackState() =>
        Skills.Select(skill => skill.MeleeAttack()).FirstOrDefault(state => state != null) ?? new States.MeleeAttackState();

    /// <summary>
    /// The query is lazy and stops at the first state offered. Skills after that one are not asked,
    /// so their counters do not advance for an attack they do not make. Turning it into a list
    /// first would break this.
    /// </summary>
    public virtual AbstractCrewState GetRangeAttackState(List<AbstractItemNode> targets) =>
        Skills.Select(skill => skill.RangeAttack(targets)).FirstOrDefault(state => state != null) ?? GetDefaultRangeAttackState(targets);

    public virtual AbstractCrewState GetDefaultRangeAttackState(List<AbstractItemNode> targets) =>
        RangeAttackType == RangeAttackType.Throw ? new States.ThrowableAttackState(targets) : new States.RangeAttackState(targets);

    public virtual AbstractCrewState AimState() => new States.AimState();
}
