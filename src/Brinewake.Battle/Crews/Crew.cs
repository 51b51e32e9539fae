/*
 * Builds the battle values of one sailor from his CrewData record and its template, and answers
 * with their current state. The constructor calls Init, and InternalInit creates the parameters,
 * tasks, abilities and target selector. Properties read those parameters, while effects change
 * them through ModifyParameterInternal and take the change back through
 * RemoveParameterModificationInternal, so these two must stay mirror images of each other.
 * Distances in the template are counted in graph steps and multiplied by BattleGraph.Step.
 * Abilities sit in battleAbilities, which is searched by type and also supplies the reload
 * multiplier.
 */
namespace Brinewake.Battle.Crews;

/// <summary>One sailor. This file contains his data and parameters; the other parts contain his fighting and his work.</summary>
public partial class Crew : AbstractEquipment
{
    /// <summary>Replaces a radius of −1 in the tables.</summary>
    const float Unlimited = 500.5f;
    public enum BodyPosition { Standing, Sitting }

    /// <summary>
    /// Properties such as MeleeRadius and RangeAttackType read the template directly, so modifiers
    /// added to the parameters do not reach them.
    /// </summary>
    public CrewTemplate template = null!;
    /// <summary>
    /// Null until CrewBattleModel.Init stores itself here, so users of Model have to allow for a
    /// sailor without a figure.
    /// </summary>
    public CrewBattleModel? model;
    /// <summary>
    /// These and the parameters below stay null until InternalInit has run; no stat can be read or
    /// modified before that.
    /// </summary>
    protected DynamicParameter meleeDamage = null!, rangeDamageCrew = null!, rangeDamageEquipment = null!;
    DynamicParameter weaponRepair = null!, utilityRepair = null!, shipRepair = null!, weaponReloadPerTact = null!, accuracyBonus = null!;
    DynamicParameter meleeAccuracy = null!, meleeDodgeChance = null!, movementSpeed = null!, heal = null!, rangeAccuracy = null!;
    DynamicParameter aimTime = null!, rangeCooldown = null!, meleeCooldown = null!, sittingAccuracyMultiplier = null!,
        standingAccuracyMultiplier = null!;
    DynamicParameter fireExtinguishTime = null!, meleeAttackTime = null!, shotsPerReload = null!, rangeDodgeChance = null!;
    DynamicParameter meleeCritChance = null!, meleeCritMult = null!, rangeCritChance = null!, rangeCritMult = null!, maxAttackDistance = null!;
    AccuracyInfo rangeAccuracyInfo, meleeAccuracyInfo;

    public BodyPosition bodyPosition;
    public bool usePierceAbility;
    public bool SpawnBonesOnDeath { get; set; }
    public bool IgnoreAttackers { get; set; }
    public bool IgnoreAsTargetForMeleeAttacks { get; set; }
    public bool IgnoreAsTargetForRangeAttacks { get; set; }

    public Crew(Slot? slot, CrewData data, ItemUpgradeInfo? upgrades) : base(slot, data)
    {
        // Set before Init, so that a different value given during Init would not be overwritten.
        SpawnBonesOnDeath = true;
        Init(data, upgrades);
    }

    public override EquipmentVisualizationModel? Model => model;
    public bool IsCaptain { get; private set; }
    public Resurection? ResurrectionAbility { get; private set; }
    public IRangeAttackTargetSelector RangeTargetSelector { get; private set; } = null!;
    public float RangeAttackAOERadius { get; private set; }
    public float RangeAttackMinRadius { get; private set; }
    public float RangeAttackMaxRadius { get; private set; }
    public float WeaponReloadAttackRadius { get; private set; }

    protected override void InternalInit(AbstractEquipmentData data)
    {
        // The template has to be in place first, since the Init methods and the calls after them
        // read it. A record of another type fails at the cast.
        var record = (CrewData)data;
        template = record.template;
        InitHealthAndWeight(record.hp, data);
        // Hit points and healing come from the record itself, whereas the stats set up by the next
        // three calls start from the template.
        heal = new(record.heal);
        InitWork();
        InitMelee();
        InitRange();
        // The spread builds a new collection, so the template's own task list stays unchanged.
        // Moving to an empty node goes last, behind the tasks from the template.
        SetTaskPriorities([.. template.availableTasks, CrewTaskType.MoveToEmptyNode]);
        CreateAbilities(template.abilities);
        RangeTargetSelector = TargetSelectors.Create(template.rangeAttackPattern);
    }

    void InitWork()
    {
        weaponRepair = new(template.weaponRepair, false, true);
        utilityRepair = new(template.utilityRepair, false, true);
        shipRepair = new(template.shipRepair, false, true);
        weaponReloadPerTact = new(template.weaponReloadPerTact, false, true);
        accuracyBonus = new(template.accuracyBonus, false, true);
        movementSpeed = new(template.movementSpeed, false, true);
        fireExtinguishTime = new(template.fireExtinguisTime, false, true);
        WeaponReloadAttackRadius = Radius(template.weaponReloadAttackRadius);
    }

    void InitMelee()
    {
        meleeDamage = new(template.meleeDamage, false, true);
        meleeAccuracy = new(template.meleeAccuracy, false, true);
        meleeDodgeChance = new(template.meleeAttackDodgeChance, false, true);
        meleeCooldown = new(template.meleeCooldown, false, false);
        meleeAttackTime = new(template.meleeAttackTime, false, true);
        meleeCritChance = new(template.meleeCritChance, false, true);
        meleeCritMult = new(template.meleeCritMult, false, true);
    }

    void InitRange()
    {
        rangeDamageCrew = new(template.rangeDamageCrew, false, true);
        rangeDamageEquipment = new(template.rangeDamageEquipment, false, true);
        rangeAccuracy = new(template.rangeAccuracy, false, true);
        aimTime = new(template.aimTime, false, false);
        rangeCooldown = new(template.rangeCooldown, false, false);
        sittingAccuracyMultiplier = new(template.sittingAccuracyMultiplier, false, true);
        // Standing is the neutral case and starts at 1 instead of a template value. It is still a
        // parameter, because RangeAccuracyMult effects change it together with the sitting
        // multiplier.
        standingAccuracyMultiplier = new(1, false, true);
        shotsPerReload = new(template.shotsPerReload, false, false);
        rangeDodgeChance = new(template.rangeAttackDodgeChance, false, true);
        rangeCritChance = new(template.rangeCritChance, false, true);
        rangeCritMult = new(template.rangeCritMult, false, true);
        maxAttackDistance = new(template.maxAttackDistance, false, true);
        RangeAttackAOERadius = template.rangeAttackAOERadius * BattleGraph.Step;
        RangeAttackMaxRadius = Radius(template.rangeAttackRadius);
        // Needs the blast radius assigned above. A shot with a blast uses that radius as its
        // minimum distance, and one without uses the melee reach: a blast of 2 steps and a reach
        // of 1 give 2 steps, no blast gives 1.
        RangeAttackMinRadius = RangeAttackAOERadius != 0 ? RangeAttackAOERadius : MeleeRadius;
    }

    /// <summary>
    /// Turns steps into a distance: 3 becomes 3 × BattleGraph.Step and 0 stays 0. The value for −1
    /// is already a distance and is not scaled; being an ordinary finite number, it works in the
    /// same comparisons as any other radius.
    /// </summary>
    static float Radius(int steps) => steps == -1 ? Unlimited : steps * BattleGraph.Step;

    /// <summary>
    /// Keeps the ability found at this moment, or null if the sailor has none. AddAbility does not
    /// update the property.
    /// </summary>
    protected override void AfterInit() => ResurrectionAbility = GetBattleAbility<Resurection>();

    /// <summary>
    /// Needs the parameters that InternalInit creates. Nothing here checks IsCaptain, so call it
    /// once per sailor: a second call would apply the factors again.
    /// </summary>
    public void MarkAsCaptain()
    {
        rangeDamageCrew.AddFactor(GameParameters.CaptainRangeDmgMod);
        rangeDamageEquipment.AddFactor(GameParameters.CaptainRangeDmgMod);
        meleeDamage.AddFactor(GameParameters.CaptainMeleeDmgMod);
        movementSpeed.AddFactor(GameParameters.CaptainSpeedMod);
        IsCaptain = true;
    }

    // ---- stats

    public int MeleeDamage => meleeDamage.GetRounded();
    public float MeleeAccuracy => meleeAccuracy.Get();
    public float MeleeDodgeChance => meleeDodgeChance.Get();
    /// <summary>
    /// Drawn through GetRandom, so two reads may differ. Read it once per blow and keep the result;
    /// the same holds for RangeCooldown.
    /// </summary>
    public float MeleeCooldown => meleeCooldown.GetRandom();
    public float MeleeRadius => template.meleeRadius * BattleGraph.Step;
    public float MeleeTime => meleeAttackTime.Get();
    public DamageType MeleeDamageType => template.meleeAttackDamageType;
    public float MeleeCritChance => meleeCritChance.Get();
    public float MeleeCritMult => meleeCritMult.Get();
    public float RangeCooldown => rangeCooldown.GetRandom();
    public float RangeAttackSwitchTargetChance => template.rangeAttackSwitchTargetChance;
    public int ShotsPerReload => shotsPerReload.GetRounded();
    public DamageType RangeDamageType => template.rangeAttackDamageType;
    public float RangeDodgeChance => rangeDodgeChance.Get();
    public RangeAttackType RangeAttackType => template.rangeAttackType;
    public float RangeCritChance => rangeCritChance.Get();
    public float RangeCritMult => rangeCritMult.Get();
    /// <summary>
    /// A fresh draw on each read, multiplied by the Professional ability's multiplier and by
    /// TimeMultiplier. A draw of 4 with multipliers of 1.5 and 1 gives 6.
    /// </summary>
    public float WeaponReloadPerTact => weaponReloadPerTact.GetRandom() * ReloadMultiplier() * TimeMultiplier;
    /// <summary>
    /// Uses Get instead of a draw and leaves out both multipliers, so it is steady between reads
    /// but does not show the effect of Professional or TimeMultiplier.
    /// </summary>
    public float AvgWeaponReloadPerTact => weaponReloadPerTact.Get();
    public float AccuracyBonus => accuracyBonus.Get();
    public float WeaponRepair => weaponRepair.Get();
    public float UtilityRepair => utilityRepair.Get();
    public float ShipRepair => shipRepair.Get();
    public float FireExtinguishTime => fireExtinguishTime.Get();
    public float Heal => heal.Get();
    /// <summary>However many slowing effects add up, the sailor keeps a tenth of his speed.</summary>
    public float GraphMovementSpeed => Math.Max(movementSpeed.Get(), movementSpeed.GetOriginal() / 10);
    public float SittingAccuracyMultiplier => sittingAccuracyMultiplier.Get();
    public float StandingAccuracyMultiplier => standingAccuracyMultiplier.Get();
    /// <summary>
    /// Follows the template's attack type alone; damage, accuracy and shots per reload play no
    /// part.
    /// </summary>
    public bool HasRangeAttack => RangeAttackType != RangeAttackType.None;
    public AttackPattern RangeAttackPattern => template.rangeAttackPattern;
    public bool PreferAttackToShield => template.preferAttackToShield;
    public bool PreferAttackToWeapons => template.preferAttackToWeapons;
    public bool IgnoreItemLink => template.ignoreItemLink;

    /// <summary>
    /// Hands out the live parameter and not a copy, so a change to the result changes the sailor.
    /// Damage covers several stats but yields one: melee 12 against ranged 9 gives the melee
    /// parameter, and at equal values the ranged one is returned. Parameters without an arm here,
    /// such as CritChance, go to the base class.
    /// </summary>
    public override DynamicParameter? GetParameter(Parameter parameter) => parameter switch
    {
        Parameter.ShotsPerReload => shotsPerReload,
        Parameter.MaxAttackDistance => maxAttackDistance,
        Parameter.AimTime => aimTime,
        Parameter.Damage => meleeDamage.Get() > rangeDamageCrew.Get() ? meleeDamage : rangeDamageCrew,
        Parameter.MeleeDamage => meleeDamage,
        Parameter.MeleeAccuracy => meleeAccuracy,
        Parameter.MeleeCooldown => meleeCooldown,
        Parameter.MeleeDodgeChance => meleeDodgeChance,
        Parameter.MeleeAttackTime => meleeAttackTime,
        Parameter.RangeAccuracy => rangeAccuracy,
        Parameter.RangeAttackReload => rangeCooldown,
        Parameter.RangeDamageCrew => rangeDamageCrew,
        Parameter.RangeDamageEquipment => rangeDamageEquipment,
        Parameter.RangeDodgeChance => rangeDodgeChance,
        Parameter.CooldownBonus or Parameter.ReloadEffortPerTact => weaponReloadPerTact,
        Parameter.Repair or Parameter.ShipRepair => shipRepair,
        Parameter.CannonRepair => weaponRepair,
        Parameter.SittingAccuracyMult => sittingAccuracyMultiplier,
        Parameter.StandingAccuracyMult => standingAccuracyMultiplier,
        Parameter.Speed => movementSpeed,
        Parameter.Heal => heal,
        Parameter.FireExtinguishTime => fireExtinguishTime,
        Parameter.MeleeCritChance => meleeCritChance,
        Parameter.MeleeCritMult => meleeCritMult,
        Parameter.RangeCritChance => rangeCritChance,
        Parameter.RangeCritMult => rangeCritMult,
        _ => base.GetParameter(parameter),
    };

    /// <summary>
    /// Damage modifiers reach melee and both kinds of ranged damage at once. The pair is virtual
    /// because Kamikaze keeps his damage in an ability, and the Damage cases below then end up
    /// there.
    /// </summary>
    public virtual void IncreaseDamage(DataParameter mod) => Add(mod, meleeDamage, rangeDamageCrew, rangeDamageEquipment);
    public virtual void DecreaseDamage(DataParameter mod) => Remove(mod, meleeDamage, rangeDamageCrew, rangeDamageEquipment);
    public virtual void IncreaseCritChance(DataParameter mod) => Add(mod, meleeCritChance, rangeCritChance);
    public virtual void DecreaseCritChance(DataParameter mod) => Remove(mod, meleeCritChance, rangeCritChance);
    public virtual void IncreaseCritMult(DataParameter mod) => Add(mod, meleeCritMult, rangeCritMult);
    public virtual void DecreaseCritMult(DataParameter mod) => Remove(mod, meleeCritMult, rangeCritMult);

    /// <summary>
    /// The same modifier object goes to each stat listed, and Remove has to be given the same stats
    /// to undo it. The span parameter lets callers list them without building an array.
    /// </summary>
    static void Add(DataParameter mod, params ReadOnlySpan<DynamicParameter> stats) { foreach (var stat in stats) stat.Add(mod); }
    static void Remove(DataParameter mod, params ReadOnlySpan<DynamicParameter> stats) { foreach (var stat in stats) stat.Remove(mod); }

    /// <summary>
    /// Handles the parameters that stand for several stats, plus percentage healing; the rest is
    /// left to the base class. A case added here needs its counterpart in
    /// RemoveParameterModificationInternal, or the effect would outlast its cause.
    /// </summary>
    protected override void ModifyParameterInternal(Parameter parameter, DataParameter mod)
    {
        switch (parameter)
        {
            case Parameter.CritChance: IncreaseCritChance(mod); break;
            case Parameter.CritMult: IncreaseCritMult(mod); break;
            case Parameter.Damage: IncreaseDamage(mod); break;
            case Parameter.Repair: Add(mod, weaponRepair, shipRepair); break;
            case Parameter.RangeAccuracyMult: Add(mod, sittingAccuracyMultiplier, standingAccuracyMultiplier); break;
            // Healing is itself a percentage, to which others would be added.
            case Parameter.Heal when mod.IsValuePercent: heal.AddFactor(1 + mod.Get()); break;
            default: base.ModifyParameterInternal(parameter, mod); break;
        }
    }

    protected override void RemoveParameterModificationInternal(Parameter parameter, DataParameter mod)
    {
        switch (parameter)
        {
            case Parameter.CritChance: DecreaseCritChance(mod); break;
            case Parameter.CritMult: DecreaseCritMult(mod); break;
            case Parameter.Damage: DecreaseDamage(mod); break;
            case Parameter.Repair: Remove(mod, weaponRepair, shipRepair); break;
            case Parameter.RangeAccuracyMult: Remove(mod, sittingAccuracyMultiplier, standingAccuracyMultiplier); break;
            // Healing was changed by a factor, so there is no modifier to remove and the inverse
            // factor is applied instead. A modifier of 0.25 multiplied by 1.25; 1 / 1.25 = 0.8
            // brings the product back to 1. This works only if the modifier still has the value it
            // was added with.
            case Parameter.Heal when mod.IsValuePercent: heal.AddFactor(1 / (1 + mod.Get())); break;
            default: base.RemoveParameterModificationInternal(parameter, mod); break;
        }
    }

    // ---- abilities

    /// <summary>Called for every gunner in every step, so it looks for the class directly.</summary>
    float ReloadMultiplier()
    {
        // The first Professional in the list decides and further ones would not be multiplied in.
        // Without one, the neutral 1 leaves the reload effort unchanged.
        foreach (var ability in battleAbilities) if (ability is Professional skill) return skill.GetReloadMultiplier();
        return 1;
    }

    public override IAbility CreateAbilityFromTemplate(string abilityTemplateId) => CrewAbilityTemplateList.Get(abilityTemplateId).Create();

    public IEnumerable<CrewBattleAbility> Skills => InTurn<CrewBattleAbility>();

    /// <summary>
    /// Returns the first match in list order, or null. Where several abilities of one type matter,
    /// use GetAbilities, which collects them into a new list.
    /// </summary>
    public CrewBattleAbility? GetAbility(CrewAbilityType type)
    {
        foreach (var ability in battleAbilities) if (ability is CrewBattleAbility found && found.Type == type) return found;
        return null;
    }

    public bool HasAbility(CrewAbilityType type) => GetAbility(type) != null;
    public List<CrewBattleAbility> GetAbilities(CrewAbilityType type) =>
        [.. battleAbilities.OfType<CrewBattleAbility>().Where(ability => ability.Type == type)];
    /// <summary>
    /// An ability whose type is already present is dropped without notice, so the earlier one stays
    /// in force. SetCrew is not called here.
    /// </summary>
    public void AddAbility(CrewBattleAbility ability) { if (!HasAbility(ability.Type)) battleAbilities.Add(ability); }
}
