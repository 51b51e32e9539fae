/*
 * Keeps a gun's stats as modifiable parameters and runs its battle cycle through a replaceable
 * state object. BattleUpdate asks the current state for a successor: idle leads to reloading or
 * rotation, and rotation to aiming. The states hold little themselves and work on the reload
 * progress, crew record and abilities kept here. The parameters must be filled by InternalInit,
 * and ResetForBattle must have rolled a reload effort and set the idle state, before updates can
 * do anything.
 */
namespace Brinewake.Battle.Weapons;

/// <summary>A gun. Sailors aim and reload it, and a state machine controls the cycle from shot to shot.</summary>
public class Weapon : AbstractEquipment
{
    public WeaponTemplate template = null!;
    public WeaponBattleModel? model;
    public readonly List<AbstractProjectile> activeProjectiles = [];
    readonly GunnersInfo gunners = new();
    protected DynamicParameter accuracy = null!;
    DynamicParameter damageCrew = null!, damageWeapon = null!, damageArmorDirect = null!, damageArmorAbove = null!, damageShip = null!;
    DynamicParameter aimTime = null!, rotationSpeed = null!, critChance = null!, critMult = null!, reloadEffort = null!, accuracyMultiplier = null!,
        shotsPerReload = null!;
    /// <summary>
    /// Effort that the present reload needs. It is rolled once per reload, and cooldown
    /// modifications change it directly.
    /// </summary>
    float currentReloadEffort;
    /// <summary>
    /// Effort put in so far, counting up towards currentReloadEffort.
    /// </summary>
    double reloadTimer;
    /// <summary>
    /// Misses since the last reset, used by WillHitTarget.
    /// </summary>
    int missCounter;

    public Weapon(Slot? slot, WeaponData data, ItemUpgradeInfo? upgrades) : base(slot, data) => Init(data, upgrades);

    public AbstractWeaponState? CurrentState { get; private set; }
    public IRangeAttackTargetSelector TargetSelector { get; private set; } = null!;

    public override EquipmentVisualizationModel? Model => model;
    public override bool HasSettings => true;
    public override string SettingsResourceId => template.settingsId;
    public AttackPattern AttackPattern => template.attackPattern;
    /// <summary>
    /// Drawn again at each read, so two reads may differ.
    /// </summary>
    public float AimTime => aimTime.GetRandom();
    public float OnDestroyCrewDamage => template.onDestroyCrewDamage;
    public float SwitchTargetChance => template.switchTargetChance;
    public float ShotsDelay => template.shotsDelay;
    public int ShotsPerReload => shotsPerReload.GetRounded();
    public float RotationSpeed => rotationSpeed.Get();
    public bool CanBeUsedInBoarding => template.canBeUsedInBoarding || GetBattleAbility<BoardingUsage>() != null;
    /// <summary>
    /// The cast requires the gun to stand on a WeaponNode.
    /// </summary>
    WeaponNode Node => (WeaponNode)GraphNode;

    protected override ItemSettings WantedSettings() => new WeaponSettings();

    protected override void InternalInit(AbstractEquipmentData data)
    {
        var record = (WeaponData)data;
        template = record.template;
        // Must follow the template, which supplies SettingsResourceId.
        LoadSettings();
        damageCrew = new(template.damageCrew, false, true);
        damageWeapon = new(template.damageWeapon, false, true);
        damageArmorDirect = new(template.damageArmorDirect, false, true);
        damageArmorAbove = new(template.damageArmorAbove, false, true);
        damageShip = new(template.damageShip, false, true);
        shotsPerReload = new(template.shotsPerReload, false, false);
        aimTime = new(template.aimTime, false, false);
        rotationSpeed = new(template.rotationSpeed, false, false);
        critChance = new(template.critChance, false, true);
        critMult = new(template.critMult, false, true);
        reloadEffort = new(template.reloadEffort, false, true);
        accuracy = new(template.accuracy, false, true);
        accuracyMultiplier = new(GameParameters.cannonAccuracyMultiplier, false, true);
        InitHealthAndWeight(record.hp, data);
        TargetSelector = TargetSelectors.Create(template.attackPattern);
        CreateAbilities(template.abilities);
    }

    public override IAbility CreateAbilityFromTemplate(string abilityTemplateId) => WeaponAbilityTemplateList.Get(abilityTemplateId).Create();

    // ---- stats

    DynamicParameter[] Damages => [damageCrew, damageWeapon, damageArmorDirect, damageArmorAbove, damageShip];

    /// <summary>
    /// Parameter.Damage has no case of its own, because it stands for five parameters at once. The
    /// two modification methods below handle it before they reach the base class.
    /// </summary>
    public override DynamicParameter? GetParameter(Parameter parameter) => parameter switch
    {
        Parameter.AccuracyMult => accuracyMultiplier,
        Parameter.ShotsPerReload => shotsPerReload,
        Parameter.AimTime => aimTime,
        Parameter.CritChance => critChance,
        Parameter.CritMult => critMult,
        Parameter.Cooldown => reloadEffort,
        Parameter.Accuracy => accuracy,
        Parameter.DamageShip => damageShip,
        Parameter.DamageDirectArmor => damageArmorDirect,
        Parameter.DamageAboveArmor => damageArmorAbove,
        Parameter.DamageCrew => damageCrew,
        Parameter.DamageWeapon => damageWeapon,
        Parameter.RotationSpeed => rotationSpeed,
        _ => base.GetParameter(parameter),
    };

    /// <summary>
    /// The same modification goes to all five damages, and DecreaseDamage must get an equal one to
    /// undo it.
    /// </summary>
    public void IncreaseDamage(DataParameter mod) { foreach (var damage in Damages) damage.AddRounded(mod); }
    public void DecreaseDamage(DataParameter mod) { foreach (var damage in Damages) damage.RemoveRounded(mod); }

    /// <summary>Changes of the reload time also affect a reload in progress.</summary>
    protected override void ModifyParameterInternal(Parameter parameter, DataParameter mod)
    {
        if (parameter == Parameter.Damage) IncreaseDamage(mod);
        else base.ModifyParameterInternal(parameter, mod);
        if (parameter != Parameter.Cooldown) return;
        // A percentage scales the effort and a plain number is added: 200 becomes 250 with 25%,
        // but 225 with 25. The progress stays as it is, so at 100 done the first case lowers the
        // ratio from 0.5 to 0.4.
        if (mod.IsValuePercent) currentReloadEffort *= 1 + mod.Get();
        else currentReloadEffort += mod.Get();
    }

    protected override void RemoveParameterModificationInternal(Parameter parameter, DataParameter mod)
    {
        if (parameter == Parameter.Damage) DecreaseDamage(mod);
        else base.RemoveParameterModificationInternal(parameter, mod);
        if (parameter != Parameter.Cooldown) return;
        // Divides to reverse the earlier multiplication: 250 / 1.25 gives 200 again, while taking
        // 25% off would give 187.5.
        if (mod.IsValuePercent) currentReloadEffort /= 1 + mod.Get();
        else currentReloadEffort -= mod.Get();
    }

    /// <summary>Always 0: only the hull counts for a ship's power.</summary>
    public float GetDPS(float range) => Math.Max(0, Utils.GetWeaponDPS(this));
    /// <summary>
    /// Averages the DPS at ranges 0, 1, 2 and 3, none of which GetDPS lets fall below 0.
    /// </summary>
    public float GetPower() => (GetDPS(0) + GetDPS(1) + GetDPS(2) + GetDPS(3)) / 4;

    // ---- abilities

    public WeaponBattleAbility? GetAbility(WeaponAbilityType type)
    {
        foreach (var ability in battleAbilities)
            if (ability is IWeaponAbility own && own.Type == type && ability is WeaponBattleAbility found) return found;
        return null;
    }

    /// <summary>
    /// Checks only the type, so it can be true for an ability that GetAbility passes over because
    /// it is no WeaponBattleAbility.
    /// </summary>
    public bool HasAbility(WeaponAbilityType type)
    {
        foreach (var ability in battleAbilities) if (ability is IWeaponAbility own && own.Type == type) return true;
        return false;
    }

    /// <summary>
    /// Keeps one ability per type and silently drops a second. The ability learns its weapon in
    /// ResetForBattle, not here.
    /// </summary>
    public void AddAbility(WeaponBattleAbility ability) { if (!HasAbility(ability.Type)) battleAbilities.Add(ability); }
    public List<T> GetAbilities<T>() => GetBattleAbilities<T>();

    // ---- the battle

    public override void ResetForBattle(SimpleBattleLogic battleLogic, AbstractItemNode node)
    {
        base.ResetForBattle(battleLogic, node);
        missCounter = 0;
        // Rolled first, because the starting progress is a share of it: an effort of 200 with a
        // start value of 0.5 begins at 100. The clamp keeps that progress between nothing and a
        // full load.
        currentReloadEffort = reloadEffort.GetRandom();
        reloadTimer = currentReloadEffort * Math.Clamp(GameParameters.battleStartWeaponCooldown, 0, 1);
        IsBeingLoaded = false;
        // Entering idle can already count the crew through the node, which must be in place by
        // now. A state left from an earlier battle gets its OnExit here.
        ChangeState(new States.IdleState());
        foreach (var ability in battleAbilities) if (ability is WeaponBattleAbility own) own.SetWeapon(this);
    }

    public override void BattleUpdate(float deltaTime)
    {
        // A new state is entered in this step but gets its first update in the next.
        if (CurrentState?.Update(this, deltaTime) is { } next) ChangeState(next);
    }

    /// <summary>
    /// The old state cleans up before the new one is entered, so a temporary parameter change is
    /// gone by then. During OnEnter, CurrentState is already the new state.
    /// </summary>
    public void ChangeState(AbstractWeaponState state)
    {
        CurrentState?.OnExit(this);
        CurrentState = state;
        state.OnEnter(this);
    }

    /// <summary>
    /// Interrupts whatever the gun is doing. Reload progress is not touched, and the cycle resumes
    /// from idle after the stun.
    /// </summary>
    public void Freeze(float freezeTime)
    {
        if (IsDestroyed || HasAbility(WeaponAbilityType.FreezeImmunity)) return;
        if (CurrentState is States.FreezeState frozen) frozen.IncreaseTime(freezeTime);
        else ChangeState(new States.FreezeState(freezeTime));
    }

    /// <summary>
    /// Counts as completed when no attack state is active.
    /// </summary>
    public bool AttackCompleted() => CurrentState is not AbstractAttackState attack || attack.AttackCompleted();

    protected override AbstractCrewTaskTemplate RepairOffer() => new WeaponRepairTaskTemplate(Node);

    protected override void OnHealthChanged(DamageInfo info)
    {
        base.OnHealthChanged(info);
        // Destruction overrides the current state, whose OnExit still runs.
        if (IsDestroyed) ChangeState(new States.DestroyedState());
    }

    public override float GetHitMultiplierAsObstacle() => TryApplyBoardingAccuracyMultiplier(accuracyMultiplier.Get());

    /// <summary>The cells that block shots. Parts of a gun's shape may be open, and abilities can close them or a cell beside it.</summary>
    public override Vector2[] GetCollisionOffsets()
    {
        // Cells are bit flags. Open ones are cleared first and colliders are set afterwards, so an
        // ability wins over an open cell: shape 011 with 001 open and a collider at 100 gives 110.
        var cells = (int)Data.shape;
        foreach (var open in settings?.disabledCollisionCells ?? []) cells &= ~(int)open;
        foreach (var ability in battleAbilities) if (ability is SlotCollider collider) cells |= (int)collider.Slot;
        return ShapeHelper.ToGraphNodeOffsets(cells);
    }

    // ---- reloading

    /// <summary>A reload consists of hundreds of small efforts, so their sum may be a trace too small.</summary>
    public bool CanShoot => !IsDestroyed && reloadTimer > currentReloadEffort - 0.001;
    /// <summary>
    /// An effort of zero gives 0 instead of a division by zero. The ratio can pass 1 slightly,
    /// because Reload does not cut off the last effort.
    /// </summary>
    public float ReloadRatio => currentReloadEffort == 0 ? 0 : (float)reloadTimer / currentReloadEffort;
    public virtual bool ShowReloadIndicator => true;
    /// <summary>Whether anybody has worked on the next shot yet. Guns enter the battle partly loaded.</summary>
    public bool IsBeingLoaded { get; private set; }
    /// <summary>
    /// Starts the next reload from nothing with a newly rolled effort.
    /// </summary>
    public void ResetReloadTimer() => (currentReloadEffort, reloadTimer, IsBeingLoaded) = (reloadEffort.GetRandom(), 0, false);

    public void Reload(float effort)
    {
        IsBeingLoaded = true;
        // Stops adding once the gun is full, though the last effort may overshoot: 199 of 200 plus
        // 5 gives 204.
        if (reloadTimer < currentReloadEffort) reloadTimer += effort;
    }

    /// <summary>The sailors now serving the gun and their bonuses. Each gun has one record, which is recalculated at every call.</summary>
    public sealed class GunnersInfo
    {
        /// <summary>
        /// The damage bonus comes from barrels, the other values from sailors who are ready.
        /// </summary>
        public float damageBonus, accuracyBonus, reloadPerTact, crewCountForReload;
        public readonly List<Crew> gunners = [];
        public int totalCrewCount => gunners.Count;
    }

    /// <summary>Whether somebody serves the gun or is on his way to it.</summary>
    public bool HasCrew
    {
        get
        {
            Node.CalcCrewUsage(out var active, out _);
            return active > 0;
        }
    }

    /// <summary>
    /// Rebuilds the shared record from the places at the gun. The next call overwrites it, so copy
    /// values that must last longer.
    /// </summary>
    public GunnersInfo CalcGunnersInfo()
    {
        gunners.gunners.Clear();
        gunners.damageBonus = gunners.accuracyBonus = gunners.reloadPerTact = gunners.crewCountForReload = 0;
        foreach (var place in Node.places)
        {
            // Only ready sailors count, so HasCrew can be true while totalCrewCount is still 0.
            if (!place.SailorIsReady()) continue;
            var crew = place.crewNode!.crew;
            gunners.gunners.Add(crew);
            // A place serves either accuracy or reloading. Any parameter other than Accuracy
            // counts as reloading.
            if (place.param == ItemParam.Accuracy) gunners.accuracyBonus += crew.AccuracyBonus;
            else
            {
                gunners.reloadPerTact += crew.WeaponReloadPerTact;
                gunners.crewCountForReload++;
            }
        }
        // Each intact explosive barrel on the gun's own side adds its bonus, whether or not the
        // gun is manned.
        foreach (var node in BattleLogic.graph.itemNodes)
            if (node.isPlayer == GraphNode.isPlayer && node.Item is ExplosiveBarrel { IsDestroyed: false } barrel)
                gunners.damageBonus += barrel.DamageBonus;
        return gunners;
    }

    // ---- shooting

    /// <summary>Consecutive misses increase the accuracy of the next shot.</summary>
    public virtual bool WillHitTarget(float accuracyBonus) => Luck.Strikes(accuracy.Get() + accuracyBonus + template.accuracyIncrease * missCounter);
    /// <summary>
    /// With an accuracyIncrease of 0.05, three misses add 0.15 to the hit chance until the counter
    /// is reset.
    /// </summary>
    public void IncreaseMissCounter() => missCounter++;
    public void ResetMissCounter() => missCounter = 0;

    /// <summary>
    /// Rolls for a critical hit at each call and may show the indicator, so two calls for one hit
    /// can disagree. Damage 40 with a multiplier of 1.5 gives 60 on a critical hit.
    /// </summary>
    public float GetDamage(AbstractEquipment target)
    {
        var damage = DamageAgainst(target.Data.Type).Get();
        if (!Luck.Strikes(critChance.Get())) return damage;
        model?.UIPanel?.ShowCritIndicator();
        return damage * critMult.Get();
    }

    /// <summary>
    /// Types not listed throw instead of dealing no damage, so a new kind of item that can be hit
    /// needs a case here.
    /// </summary>
    DynamicParameter DamageAgainst(ItemType type) => type switch
    {
        ItemType.Weapon or ItemType.Barrel or ItemType.RumBarrel or ItemType.Spikes => damageWeapon,
        ItemType.Crew => damageCrew,
        ItemType.ArmorDirect => damageArmorDirect,
        ItemType.ArmorAbove => damageArmorAbove,
        _ => throw new ArgumentException($"Неподдерживаемый тип предмета {type}"),
    };

    /// <summary>
    /// During boarding the bonus is dropped too, unless the template allows ship damage then.
    /// </summary>
    public float GetShipDamage(float bonus) => BattleLogic.boardingStarted && !template.damageShipInBoarding ? 0 : damageShip.Get() + bonus;
    public override float GetSumDamage() => Damages.Sum(damage => damage.Get());

    public virtual bool CanBeUsed() => !IsDestroyed && (!BattleLogic.boardingStarted || CanBeUsedInBoarding);

    public void AddProjectile(AbstractProjectile projectile) => activeProjectiles.Add(projectile);
    public void RemoveProjectile(AbstractProjectile projectile) => activeProjectiles.Remove(projectile);

    /// <summary>
    /// Looks only at cannon attacks in flight whose target node is the item's current node.
    /// </summary>
    public bool AmongAttackTargets(AbstractEquipment item)
    {
        foreach (var projectile in activeProjectiles)
            if (projectile.attack is CannonAttack shot && shot.targetNode == item.GraphNode.CurrentNode) return true;
        return false;
    }

    // ---- choosing targets

    public List<AbstractItemNode> GetAttackTargets() => BattleLogic.graph.GetFilteredItems(!GraphNode.isPlayer, InReach);
    public bool HasTargetsToAttack() => BattleLogic.graph.CheckFilteredItems(!GraphNode.isPlayer, InReach);

    /// <summary>Cached, because it is used in every step.</summary>
    Func<AbstractItemNode, bool> InReach => field ??= TargetFilter;

    /// <summary>
    /// A negative limit means no limit. Otherwise the angle is measured from the gun's forward
    /// direction, so 30 allows 30 degrees to either side.
    /// </summary>
    bool TargetFilter(AbstractItemNode node) => template.shotAngleLimit < 0 || CalcAngleToTarget(node) <= template.shotAngleLimit;

    float CalcAngleToTarget(AbstractItemNode node)
    {
        // Both models must exist here. A negative angle limit avoids this call.
        var direction = Numbers.Unit(node.Item.Model!.Object.WorldPosition - model!.Object.WorldPosition);
        // Rounding can push the dot product just past 1, where Acos returns NaN, hence the clamp.
        // The last factor turns radians into degrees.
        return MathF.Acos(Math.Clamp(Vector3.Dot(model.Object.Forward, direction), -1, 1)) * (180 / MathF.PI);
    }

    /// <summary>
    /// Returns null when nothing is in reach, which sends RotationState back to idle. Patterns that
    /// aim at nodes throw here and belong to SelectAimTargetNodes.
    /// </summary>
    public virtual List<AbstractItemNode>? SelectAimTargetItems()
    {
        if (AttackPattern is not (AttackPattern.Random or AttackPattern.StraightBullet or AttackPattern.StraightCannonball)) throw NoTargets();
        var targets = GetAttackTargets();
        return targets.Count == 0 ? null : Utils.OrderTargetsByWeight(GraphNode, targets);
    }

    public List<GraphNode> SelectAimTargetNodes()
    {
        var deck = BattleLogic.graph.nodes.FindAll(node => node.OnPlayerShip != GraphNode.isPlayer);
        // RandomAny takes each target's node and three random nodes of the enemy deck: two targets
        // give eight entries, which may repeat. Without targets the list is empty.
        var targets = AttackPattern switch
        {
            AttackPattern.RandomEmpty => deck.FindAll(node => !node.isSink && node.Free),
            AttackPattern.RandomAny =>
                [.. GetAttackTargets().SelectMany(target =>
                    new[] { target.CurrentNode, Utils.Random(deck)!, Utils.Random(deck)!, Utils.Random(deck)! })],
            _ => throw NoTargets(),
        };
        // Needed because RotationState aims at the first entry, which in RandomAny would otherwise
        // be a real target's node.
        Utils.Shuffle(targets);
        return targets;
    }

    InvalidOperationException NoTargets() => new($"Неподдерживаемый тип атаки {AttackPattern}");

    // ---- states that special guns replace

    public virtual AbstractItemNode? GetAimTarget() => CurrentState switch
    {
        States.AimState aim => aim.aimTarget,
        States.RotationState turn => turn.aimTarget,
        _ => null,
    };

    /// <summary>
    /// Pierce comes first, and TryApply of the heavy cannonball is then not called.
    /// </summary>
    public virtual AbstractWeaponState GetAttackState(List<AbstractItemNode> targets) =>
        GetBattleAbility<MachinegunPierce>() != null ? new States.ShieldPierceAttackState(targets)
        : IsHeavyShot() ? new States.HeavyAttackState(targets)
        : new States.AttackState(targets);

    /// <summary>
    /// Pierce is not considered here, as its attack state accepts only items.
    /// </summary>
    public virtual AbstractWeaponState GetAttackState(List<GraphNode> targets) =>
        IsHeavyShot() ? new States.HeavyAttackState(targets) : new States.AttackState(targets);
    public virtual AbstractWeaponState GetAimState(List<AbstractItemNode> targets) => new States.AimState(targets);
    public virtual AbstractWeaponState GetAimState(List<GraphNode> targets) => new States.AimState(targets);
    public virtual AbstractWeaponState GetRotationState() => new States.RotationState();
    public virtual void ItemSummoned(AbstractEquipment item) { }

    /// <summary>
    /// False without the ability, since null is not equal to true.
    /// </summary>
    bool IsHeavyShot() => GetBattleAbility<HeavyCannonball>()?.TryApply() == true;
}
