/*
 * Holds an item's parameters, health, resistances, abilities and buffs, and carries them from
 * creation into battle. Init comes first: the subclass builds its parameters in InternalInit,
 * upgrades add to them, and health is made from the result. ResetForBattle must follow before
 * damage or buffs, since it supplies BattleLogic and GraphNode. In battle, ApplyDamage lowers
 * health, tells listeners and offers a repair task, while ModifyParameter and
 * RemoveParameterModification change parameters and keep health's total in step with hp.
 */
using System.Globalization;

namespace Brinewake.Battle.Items;

/// <summary>
/// Base of everything on a deck: guns, sailors, shields and barrels. Its template values become parameters that upgrades, buffs and abilities change.
/// </summary>
public abstract class AbstractEquipment
{
    /// <summary>
    /// Made from hp in Init. Code that changes hp later must pass the new value to ChangeTotal, as
    /// ModifyParameterInternal does, or the two drift apart.
    /// </summary>
    Health health;
    protected DynamicParameter hp = null!, weight = null!;
    public readonly List<AbstractBattleAbility> battleAbilities = [];
    /// <summary>
    /// Buffs gained by upgrades wait in battleBuffs; ResetForBattle applies them, and those in
    /// effect are held in buffs.
    /// </summary>
    public readonly List<ItemBuff> battleBuffs = [], buffs = [];
    public DamageResist resist = new();
    /// <summary>
    /// ApplyDamage calls this before onHealthChanged, with health already lowered.
    /// </summary>
    public Action<AbstractEquipment>? OnItemDestroyedCallback;
    public Action<DamageInfo>? onHealthChanged;
    /// <summary>
    /// Raised after a modification or its removal, but not for upgrade bonuses, which go straight
    /// to the parameter.
    /// </summary>
    public Action<Parameter>? onStatChanged;

    protected AbstractEquipment(Slot? slot, AbstractEquipmentData data) => (BaseSlot, Data) = (slot, data);

    public float TotalHp => health.Total;
    public float CurrentHp => health.Left;
    public AbstractEquipmentData Data { get; }
    public Slot? BaseSlot { get; private set; }
    /// <summary>
    /// Null until ResetForBattle, like GraphNode.
    /// </summary>
    public SimpleBattleLogic BattleLogic { get; private set; } = null!;
    public AbstractItemNode GraphNode { get; private set; } = null!;
    public int Layer { get; set; }
    /// <summary>
    /// Stops damage in ApplyDamage but lets healing, which is negative damage, through.
    /// </summary>
    public bool Invulnerable { get; set; }
    public ResistIgnore ResistIgnore { get; private set; } = new();

    public virtual bool IsDestroyed => CurrentHp <= 0;
    public bool IsFullyRepaired => TotalHp <= CurrentHp;
    public float HpRatio => CurrentHp / TotalHp;
    public int Weight => weight.GetRounded();
    public string TemplateId => Data.templateId;
    public Vector2Int SlotCoords => BaseSlot!.coords;
    public bool IsCaptainUnit => this is Crew { IsCaptain: true };
    public float FarWeight => Data.Template.farWeight;
    public float NearWeight => Data.Template.nearWeight;
    public ItemSettings? settings { get; private set; }

    public abstract EquipmentVisualizationModel? Model { get; }
    public virtual bool HasSettings => false;
    public virtual string SettingsResourceId => "";
    public virtual AbstractTargetWeightFunction[]? TargetSelectionWeights =>
        TargetWeightFunctionFactory.Of(Data.Template.weightTargetSelectData?.functions);
    public virtual string? TargetSelectionWeightPrefix => Data.Template.weightTargetSelectData?.weightPrefix;
    public virtual int AttackersLimit => Data.Template.AttackersLimit;
    public virtual bool CanBeUsedAsLinkedItem => true;
    public virtual bool BlockCrewLayer => false;

    // ---- creation

    public void Init(AbstractEquipmentData data, ItemUpgradeInfo? upgradesInfo)
    {
        // CreateAbilities and upgrades only append, so a second Init would otherwise keep the
        // earlier entries.
        battleAbilities.Clear();
        battleBuffs.Clear();
        // Has to set hp, for instance through InitHealthAndWeight, because health is built from it
        // below.
        InternalInit(data);
        var template = data.Template;
        resist = new(template.damageResistFixed, template.damageResistMult);
        ResistIgnore = new(template.damageResistIgnored);
        // Needs the parameters from InternalInit and the fresh resistances, and must come before
        // health is built, so that a bonus to hp counts in the total.
        if (upgradesInfo != null) ApplyNewUpgrades(upgradesInfo);
        health = new(hp.GetRounded());
        AfterInit();
    }

    protected abstract void InternalInit(AbstractEquipmentData data);
    protected virtual void AfterInit() { }
    public virtual IAbility CreateAbilityFromTemplate(string abilityTemplateId) => UtilityAbilityTemplateList.Get(abilityTemplateId).Create();

    protected void InitHealthAndWeight(DataParameter health, AbstractEquipmentData data) =>
        (hp, weight) = (new(health), new(data.weight, false, false));

    protected void CreateAbilities(IEnumerable<string>? ids)
    {
        foreach (var id in ids ?? []) battleAbilities.Add((AbstractBattleAbility)CreateAbilityFromTemplate(id));
    }

    protected virtual void ApplyNewUpgrades(ItemUpgradeInfo upgradesInfo)
    {
        var sums = new OrderedDictionary<Parameter, float>();
        // Level 1 adds nothing. At level 3, rows 2 and 3 giving +5 and +7 to one parameter become
        // a single bonus of 12.
        for (var level = 2; level <= upgradesInfo.level; level++)
            foreach (var (parameter, amount) in ItemUpgradeTemplateList.Get(TemplateId, level).stats)
                sums[parameter] = sums.GetValueOrDefault(parameter) + amount;
        // A null from GetParameter is logged and passed over, whereas an exception from it ends
        // Init.
        foreach (var (parameter, amount) in sums)
            if (GetParameter(parameter) is { } stat) stat.AddBonus(amount);
            else World.Current.Log.Error($"Параметр {parameter} не поддерживается типом {GetType().Name}");
        foreach (var (level, choice) in upgradesInfo.abilities) TakeUpgradeAbility(ItemUpgradeTemplateList.Get(TemplateId, level), choice);
    }

    void TakeUpgradeAbility(ItemUpgradeTemplate row, int choice)
    {
        // Choice 0 takes the row's first ability, any other number the second.
        var ability = CreateAbilityFromTemplate(choice != 0 ? row.secondAbilityTemplateId : row.firstAbilityTemplateId);
        switch (ability)
        {
            // Takes effect now and is not kept, unlike the two kinds below.
            case AbstractInstantAbility instant: instant.ApplyTo(this); break;
            case ItemBuff buff: battleBuffs.Add(buff); break;
            case AbstractBattleAbility battle: battleAbilities.Add(battle); break;
            default: throw new InvalidOperationException($"Неизвестный тип способности {ability.GetType().Name}");
        }
    }

    public void LoadSettings()
    {
        if (HasSettings && ResourcesManager.WeaponSettingsFactory.GetSettings(SettingsResourceId, WantedSettings) is { } loaded)
            OnSettingsLoaded(loaded);
    }

    /// <summary>Used when the settings asset is missing.</summary>
    protected virtual ItemSettings WantedSettings() => new();
    protected virtual void OnSettingsLoaded(ItemSettings loaded) => settings = loaded;

    // ---- on the ship

    public void SetSlot(Slot slot) => BaseSlot = slot;
    public virtual void Equip() => BaseSlot!.ship.HandleItemEquip(this);

    public virtual void UnEquip()
    {
        // The ship is reached through the slot, so it is told before the slot is cleared.
        BaseSlot!.ship.HandleItemUnequip(this);
        BaseSlot = null;
    }

    public string Get3DObjectPath() => Data.Template.GetBattleModelPath();

    // ---- health

    public void SetHealth(float value)
    {
        // Writes health without onHealthChanged, the destruction callback or a repair task;
        // ApplyDamage is the way that reports.
        health.Set(value);
        if (value <= 0) Model?.SetModelBroken(true);
    }

    public bool Survives(float damage) => health.Survives(damage);

    public virtual float ApplyDamage(DamageInfo info)
    {
        if (info.damage >= 0 && Invulnerable) return 0;
        // Asked before Lose, since afterwards the damage would be measured against what is left.
        var deadly = info.damage >= 0 && !Survives(info.damage);
        // From here on, listeners and FirstScratch work with the amount that Lose returns.
        info.damage = health.Lose(info.damage);
        if (deadly) OnItemDestroyedCallback?.Invoke(this);
        OnHealthChanged(info);
        return info.damage;
    }

    protected bool Absorbed(ref DamageInfo info)
    {
        // The highest Precedence is asked first, and the first to absorb ends the search; those
        // asked before it may have changed info.
        foreach (var ability in InTurn<AbstractBattleAbility>()) if (ability.Absorbs(ref info)) return true;
        return false;
    }

    protected virtual void OnHealthChanged(DamageInfo info)
    {
        if (info.damage != 0) onHealthChanged?.Invoke(info);
        // The damage is added back to see whether the item was whole: 30 off 100 gives 30 + 70 >=
        // 100 and a task, while a next hit of 20 gives 20 + 50 and none.
        if (FirstScratch(info)) BattleLogic.taskList.AddCrewTask(RepairOffer());
        // The damager hears of hits that did 0 damage as well.
        info.damager?.OnDamageInflicted(this, info);
    }

    protected virtual AbstractCrewTaskTemplate RepairOffer() => new UtilityRepairTaskTemplate(GraphNode);

    /// <summary>Whether this hit damaged an intact item. Otherwise its repair is already on offer.</summary>
    bool FirstScratch(DamageInfo info) => info.damage > 0 && info.damage + CurrentHp >= TotalHp && !IsDestroyed;

    protected virtual void OnDamageInflicted(AbstractEquipment target, DamageInfo info) { }

    public float CalcDamage(float damage, DamageType damageType, ResistIgnore? resistIgnore)
    {
        // A resistance that leaves 60 of 100, half ignored, gives 60 + 0.5 * 40 = 80. Without
        // resistIgnore the 60 stands.
        var left = resist.Apply(damage, damageType);
        return left + (resistIgnore?.Get(damageType) ?? 0) * (damage - left);
    }

    public bool ImmuneTo(DamageType type) => resist.GetMult(type) >= 1;

    // ---- buffs and abilities

    public bool ApplyBuff(ItemBuff buff)
    {
        if (!buff.CanBeApplied(this)) return false;
        // A merged buff is neither listed nor given a holder here, yet it counts as applied.
        foreach (var held in buffs) if (held.TryMerge(buff)) return true;
        buffs.Add(buff);
        buff.Init(BattleLogic, GraphNode.isPlayer);
        buff.SetHolder(this);
        return true;
    }

    public void RemoveBuff(ItemBuff buff) => buffs.Remove(buff);
    /// <summary>
    /// Relies on ForceFinish taking the buff out of the list, or the loop would not end. A foreach
    /// would throw because the list changes.
    /// </summary>
    public void RemoveAllBuffs() { while (buffs.Count > 0) buffs[0].ForceFinish(); }

    public void AddAbility(AbstractBattleAbility ability) => battleAbilities.Add(ability);
    public void RemoveAbility(AbstractBattleAbility ability) => battleAbilities.Remove(ability);
    public AbstractBattleAbility? GetAbility(string templateId) => battleAbilities.Find(ability => ability.TemplateId == templateId);
    /// <summary>The abilities in the order in which they are asked during a fight.</summary>
    public IEnumerable<T> InTurn<T>() where T : AbstractBattleAbility =>
        battleAbilities.Count == 0 ? [] : battleAbilities.OfType<T>().OrderByDescending(ability => ability.Precedence);

    /// <summary>
    /// A new list, so callers may add or remove abilities while walking it. It keeps the order of
    /// battleAbilities, not that of Precedence.
    /// </summary>
    public List<T> GetBattleAbilities<T>() => [.. battleAbilities.OfType<T>()];

    public T? GetBattleAbility<T>() where T : class
    {
        foreach (var ability in battleAbilities) if (ability is T found) return found;
        return null;
    }

    // ---- stats

    /// <summary>Throws if this kind of item does not have the parameter, except for overhead shields, which return null.</summary>
    public virtual DynamicParameter? GetParameter(Parameter parameter) => parameter switch
    {
        Parameter.Weight => weight,
        Parameter.Health => hp,
        _ => throw new ArgumentException($"Неподдерживаемый параметр {parameter} Class: {GetType().Name}"),
    };

    public DynamicParameter? GetDynamicParameter(Parameter parameter) =>
        ParameterHelper.IsResist(parameter) ? resist.GetParameter(parameter) : GetParameter(parameter);

    public void ModifyParameter(Parameter parameter, DataParameter mod)
    {
        ModifyParameterInternal(parameter, mod);
        onStatChanged?.Invoke(parameter);
    }

    public void RemoveParameterModification(Parameter parameter, DataParameter mod)
    {
        RemoveParameterModificationInternal(parameter, mod);
        onStatChanged?.Invoke(parameter);
    }

    protected virtual void ModifyParameterInternal(Parameter parameter, DataParameter mod)
    {
        // Health and weight use the rounded way of adding, and a new hp also changes health's
        // total.
        if (parameter == Parameter.Health) { hp.AddRounded(mod); health.ChangeTotal(hp.GetRounded()); }
        else if (parameter == Parameter.Weight) weight.AddRounded(mod);
        else if (parameter == Parameter.Resist) resist.Increase(mod);
        else if (parameter == Parameter.ResistIgnore) ResistIgnore.Increase(mod);
        else if (ParameterHelper.IsResist(parameter)) resist.Increase(parameter, mod);
        else if (ParameterHelper.IsResistIgnore(parameter)) ResistIgnore.Increase(parameter, mod);
        else Existing(parameter).Add(mod);
    }

    /// <summary>
    /// Mirrors ModifyParameterInternal branch by branch. A change to one needs its counterpart in
    /// the other, or a modification would not come off as it went on.
    /// </summary>
    protected virtual void RemoveParameterModificationInternal(Parameter parameter, DataParameter mod)
    {
        if (parameter == Parameter.Health) { hp.RemoveRounded(mod); health.ChangeTotal(hp.GetRounded()); }
        else if (parameter == Parameter.Weight) weight.RemoveRounded(mod);
        else if (parameter == Parameter.Resist) resist.Decrease(mod);
        else if (parameter == Parameter.ResistIgnore) ResistIgnore.Decrease(mod);
        else if (ParameterHelper.IsResist(parameter)) resist.Decrease(parameter, mod);
        else if (ParameterHelper.IsResistIgnore(parameter)) ResistIgnore.Decrease(parameter, mod);
        else Existing(parameter).Remove(mod);
    }

    /// <summary>
    /// Turns a null parameter into an exception, so that a modification is not lost silently.
    /// </summary>
    DynamicParameter Existing(Parameter parameter) =>
        GetParameter(parameter) ?? throw new ArgumentException($"Неподдерживаемый параметр {parameter}");

    /// <summary>
    /// The original of a percentage is kept in whole percents, so 25 becomes 0.25. The current
    /// value is returned as Get gives it.
    /// </summary>
    public float GetParameterValue(Parameter parameter, bool original)
    {
        var stat = GetDynamicParameter(parameter)!;
        return original ? stat.GetOriginal() / (stat.IsUsedAsPercent ? 100 : 1) : stat.Get();
    }

    public string GetFormattedParameterValue(Parameter parameter, bool original) =>
        GetFormattedParameterValue(parameter, GetParameterValue(parameter, original));

    /// <summary>
    /// The first group arrives in steps and becomes seconds: 30 steps of 0.05 seconds would show as
    /// 1.5. Shares such as accuracy become percents, so 0.25 shows as 25%.
    /// </summary>
    public virtual string GetFormattedParameterValue(Parameter parameter, float value) => parameter switch
    {
        Parameter.AimTime or Parameter.MeleeCooldown or Parameter.RangeAttackReload => Rounded(value * World.StepSeconds, 2),
        Parameter.Cooldown => Rounded(value * GameParameters.WeaponEffortViewMultiplier, 2),
        Parameter.ReloadEffortPerTact => Rounded(value * GameParameters.CrewEffortPerTactViewMultiplier, 2),
        Parameter.Accuracy or Parameter.MeleeAccuracy or Parameter.RangeAccuracy or Parameter.AccuracyBonus or Parameter.Heal => Percent(value),
        _ => Rounded(value, 3),
    };

    protected static string Percent(float value) => Rounded(value * 100, 2) + "%";
    static string Rounded(float value, int decimals) => Utils.RoundFloat(value, decimals).ToString(CultureInfo.InvariantCulture);

    // ---- battle

    public virtual void ResetForBattle(SimpleBattleLogic battleLogic, AbstractItemNode node)
    {
        // Comes before BattleLogic is replaced, so that old buffs end while the item still belongs
        // to their battle.
        RemoveAllBuffs();
        (BattleLogic, GraphNode) = (battleLogic, node);
        // Walks a copy, so the list may change while an ability is set up.
        foreach (var ability in battleAbilities.ToArray())
        {
            ability.Init(battleLogic, node.isPlayer);
            if (ability is AbstractItemBattleAbility owned) owned.SetOwner(this);
        }
        // Comes after the new BattleLogic and GraphNode are set, as ApplyBuff hands both to the
        // buff. The same buff objects are applied again in each battle.
        foreach (var buff in battleBuffs) ApplyBuff(buff);
        // Damage from an earlier battle of a raid or armada.
        if (!IsFullyRepaired) battleLogic.taskList.AddCrewTask(RepairOffer());
    }

    public virtual void BattleUpdate(float deltaTime) { }

    /// <summary>
    /// Reads BattleLogic, so it can be called only after ResetForBattle.
    /// </summary>
    public virtual float GetHitMultiplierAsObstacle() => TryApplyBoardingAccuracyMultiplier(GameParameters.defaultAccuracyMultiplier);
    public virtual float GetHitMultiplierAsRangeTarget() => 1;
    public virtual bool IgnoreAsObstacleForRangeAttack(AbstractItemNode checkNode) => false;
    public virtual void ResetForObstacleCollection() { }
    public virtual bool CanBePierced() => true;
    public virtual Vector2[] GetCollisionOffsets() => Data.nodeOffsets;
    public virtual float GetSumDamage() => 0;

    /// <summary>During boarding, chances to miss are reduced. A multiplier of 0 stays 0.</summary>
    public float TryApplyBoardingAccuracyMultiplier(float multiplier)
    {
        if (multiplier == 0) return 0;
        // The chance to miss is scaled, not the chance to hit: with a factor of 0.5, a multiplier
        // of 0.6 becomes 1 - 0.4 * 0.5 = 0.8.
        if (BattleLogic.boardingStarted) multiplier = 1 - (1 - multiplier) * GameParameters.boardingMissChanceMultiplier;
        return Math.Clamp(multiplier, 0, 1);
    }

    public override string ToString() => $"{GetType().Name} {TemplateId}";
}
