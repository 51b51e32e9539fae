/*
 * Builds a ship from its saved data and keeps its items, abilities, slots and ratings up to date.
 * The constructor sets the parameters, then the hull, the slots, the items and last the captain,
 * since later steps read what earlier ones filled. Items join and leave through HandleItemEquip
 * and HandleItemUnequip, which keep the lists, the total weight and the events in step. Before a
 * fight, ResetForBattle must supply the battle logic that battle abilities and debuffs need.
 */
namespace Brinewake.Battle.Ships;

/// <summary>A ship with everything on its deck, used in the lobby and in battle.</summary>
public sealed partial class Ship
{
    public ShipObject? shipObject;
    DynamicParameter health = null!, minSpeed = null!, maxSpeed = null!, weight = null!;
    readonly DynamicParameter forwardMovement = new(0, false, true), forwardRotationSpeedMult = new(1, false, true);
    readonly DamageResist resist = new();
    public readonly List<ItemBuff> buffs = [];
    Health hull;
    float maxWeightMult = 1, minSpeedMult = 1;
    int weightUpgradeBonus, boardingRopes;
    /// <summary>
    /// Null until ResetForBattle; AddAbility uses this to tell whether a battle ability can be
    /// initialised at once.
    /// </summary>
    SimpleBattleLogic? battleLogic;

    public event Action? onStatChanged;
    public event Action<Ship, float>? onHealthChanged;
    public event Action<AbstractEquipment>? onItemEquipped, onItemUnequipped;
    /// <summary>
    /// A running total: equipping adds to it, unequipping subtracts, and an item's weight change
    /// has it summed anew.
    /// </summary>
    public int equipmentWeight;
    public Crew? captainUnit;

    public Ship(ShipData data, bool isEnemy, ProfileData? owner)
    {
        (Data, IsEnemy, Owner) = (data, isEnemy, owner);
        Init();
        InitGear();
        // Comes after Init and InitGear, because ship upgrades and the abilities of gear may
        // change health.
        hull = new(health.GetRounded());
        Slots = [.. data.slots.Select(slot => new Slot(slot.coords, this, slot.requiredUpgrade, slot.LockedForEquip))];
        InitEquipment();
        // The captain comes after the items, because his passive abilities are applied to
        // Equipment and his sailor is looked up in Crew.
        if (owner != null) ReinitCaptain(owner.GetCaptain(data.captain));
        onStatChanged?.Invoke();
        CalculateEquipmentRating();
    }

    public ShipData Data { get; }
    public bool IsEnemy { get; }
    /// <summary>An opponent shown on his own is turned like the player's ship, but keeps the enemy's colours.</summary>
    public bool HasEnemyColours { get => field || IsEnemy; init; }
    public ProfileData? Owner { get; }
    public List<Slot> Slots { get; }
    public List<IShipAbility> Abilities { get; } = [];
    public List<AbstractEquipment> Equipment { get; } = [];
    public List<Weapon> Weapons { get; } = [];
    public List<Crew> Crew { get; } = [];
    public float TotalHp => hull.Total;
    public float CurrentHp => hull.Left;
    /// <summary>Set when the battle is over. Shots in flight still damage the hull.</summary>
    public bool IsInvulnerable { get; set; }
    public ShipDebuffs? ShipDebuffs { get; private set; }

    public float HpRatio => CurrentHp / TotalHp;
    public bool IsDestroyed => CurrentHp <= 0;
    public bool IsFort => Data.template.shipClass == ShipClass.Fort;
    public float RotationSpeed => Data.template.rotationSpeed;
    public bool HasFreeBoardingRopes => boardingRopes > 0;
    public float ForwardMovement => forwardMovement.Get();
    public float ForwardRotationSpeedMult => forwardRotationSpeedMult.Get();
    /// <summary>The player's level. An opponent's level is not comparable, so his is derived from his ship and items.</summary>
    public int OwnerLevel => IsEnemy || Owner == null
        ? Equipment.Aggregate(Data.template.levelRequired, (level, item) => Math.Max(level, item.Data.Template.levelRequired)) : Owner.level;
    /// <summary>
    /// Without an owner the list is empty, which leaves only slots with requiredUpgrade 0 active.
    /// </summary>
    public List<int> Upgrades => Owner?.GetShipUpgrades(Data.templateId) ?? [];

    void Init()
    {
        var template = Data.template;
        health = new(Data.health);
        minSpeed = new(template.minSpeed, false, true);
        maxSpeed = new(template.maxSpeed, false, true);
        weight = new(template.maxWeight, false, false);
        boardingRopes = template.boardingRopes;
        CalculateWeightBonus(Upgrades);
        // Null without an owner. The passive abilities below are then still added, but without
        // upgrades.
        var upgrades = Owner?.GetShipUpgradeData(template.id);
        foreach (var id in template.passiveAbilities ?? [])
            AddBattleAbility(id,
                ability => { if (upgrades != null) ability.ApplyUpgrades(ShipUpgradeList.GetAvailableUpgradesForAbility(id, template.id, upgrades.level)); });
        if (upgrades != null) ApplyParamUpgrades(upgrades.level);
    }

    void ApplyParamUpgrades(int level)
    {
        // Levels add up: at level 3 the rows of levels 1, 2 and 3 are all applied.
        foreach (var row in ShipUpgradeList.Iterator)
            if (row.templateId == Data.template.id && row.level <= level)
                foreach (var change in row.parameters) ModifyParameter(change.parameter, change.mod);
    }

    void InitGear()
    {
        if (Owner == null || Data.gear == null) return;
        // Gear is passed over if its id is empty, the owner does not have it, or its template
        // names no ability.
        foreach (var id in Data.gear.Values)
            if (!string.IsNullOrEmpty(id) && Owner.GetShipGear(id)?.template.abilityId is { Length: > 0 } ability) AddBattleAbility(ability, null);
    }

    void InitEquipment()
    {
        // Pairs records with slots by position, which works because the constructor builds Slots
        // from Data.slots in the same order.
        foreach (var (record, slot) in Data.slots.Zip(Slots))
            for (var layer = 0; layer < record.Equipment.Length; layer++)
                if (record.Equipment[layer] is { } item) Place(slot, item, Owner, layer);
    }

    AbstractEquipment Place(Slot slot, AbstractEquipmentData data, ProfileData? profile, int layer)
    {
        var item = CreateEquipment(slot, data, profile);
        item.Equip();
        item.Layer = layer;
        // Enters the item in all the cells it covers: at (2, 1) with offsets (0, 0) and (1, 0) it
        // fills (2, 1) and (3, 1). An offset without a slot throws, as the saved layout does not
        // fit this deck.
        foreach (var offset in data.offsets)
            (GetSlot(slot.coords + offset)
                ?? throw new InvalidOperationException($"{data.templateId} at {slot.coords} sticks out of the deck of {Data.templateId}"))
                    .SetItem(layer, item);
        return item;
    }

    static AbstractEquipment CreateEquipment(Slot slot, AbstractEquipmentData data, ProfileData? profile) =>
        ItemFactory.CreateItemForCard(slot, data, profile?.GetItemUpgradeInfo(data.templateId));

    // ---- abilities

    public void AddBattleAbility(string abilityId, Action<IAbility>? onAbilityCreate) =>
        AddAbility(ShipAbilityTemplateList.Get(abilityId).Create(), onAbilityCreate);
    public void AddBattleFactionAbility(string abilityId, Action<IAbility>? onAbilityCreate) =>
        AddAbility(FactionAbilityTemplateList.Get(abilityId).Create(), onAbilityCreate);

    void AddAbility(IAbility ability, Action<IAbility>? onAbilityCreate)
    {
        // Runs before the ability is applied or initialised, so that upgrades made in the callback
        // already count.
        onAbilityCreate?.Invoke(ability);
        switch (ability)
        {
            // An instant ability takes effect here and is not kept, so GetAbility does not find
            // it.
            case AbstractInstantAbility instant: instant.ApplyTo(this); return;
            case AbstractShipGeneralAbility general: general.Init(this); break;
            // Outside a battle this case does not match. The ability is only stored, and
            // ResetForBattle initialises it later.
            case AbstractBattleAbility battle when battleLogic != null: battle.Init(battleLogic, !IsEnemy); break;
        }
        // Whatever gets this far must implement IShipAbility, or the cast throws.
        Abilities.Add((IShipAbility)ability);
    }

    public IShipAbility? GetAbility(ShipAbilityType type)
    {
        // If several abilities share a type, the one added first is returned.
        foreach (var ability in Abilities) if (ability.Type == type) return ability;
        return null;
    }

    public bool HasAbility(ShipAbilityType type) => GetAbility(type) != null;

    public void ResetForBattle(SimpleBattleLogic battleLogic)
    {
        this.battleLogic = battleLogic;
        foreach (var ability in captaintBattleAbilities) ability.Init(battleLogic, !IsEnemy);
        // Loops over a copy, so that an ability may add others to the list during Init without
        // breaking the loop.
        foreach (var ability in Abilities.ToArray()) if (ability is AbstractBattleAbility battle) battle.Init(battleLogic, !IsEnemy);
        ShipDebuffs = new(this);
        ShipDebuffs.Init();
    }

    public void ApplyDebuff(ParamModDebuff debuff)
    {
        // The first held buff that accepts the debuff absorbs it, and no new entry is made.
        foreach (var held in buffs) if (held.TryMerge(debuff)) return;
        buffs.Add(debuff);
        // Needs the battle logic, so ResetForBattle must have run before a debuff is applied.
        debuff.Init(battleLogic!, !IsEnemy);
        debuff.SetHolder(this);
    }

    // ---- items

    public void HandleItemEquip(AbstractEquipment item)
    {
        Equipment.Add(item);
        if (item is Crew crew) Crew.Add(crew);
        else if (item is Weapon weapon) Weapons.Add(weapon);
        equipmentWeight += item.Weight;
        item.onStatChanged += OnItemStatChanged;
        // Raised once the lists and the weight are updated, so that listeners see the ship with
        // the item aboard.
        onItemEquipped?.Invoke(item);
        onStatChanged?.Invoke();
    }

    public void HandleItemUnequip(AbstractEquipment item)
    {
        item.onStatChanged -= OnItemStatChanged;
        equipmentWeight -= item.Weight;
        Equipment.Remove(item);
        if (item is Crew crew) Crew.Remove(crew);
        else if (item is Weapon weapon) Weapons.Remove(weapon);
        onItemUnequipped?.Invoke(item);
        onStatChanged?.Invoke();
    }

    /// <summary>Applies the upgrades that the owner has bought since the ship was created.</summary>
    public void UpdateUpgrades()
    {
        // The captain goes first, so that his passive effects are taken off the items before they
        // are initialised anew. He is put back at the end, when Crew is complete again.
        RemoveCaptain();
        // A copy is needed, because both handlers change Equipment inside the loop.
        foreach (var item in Equipment.ToArray())
        {
            // Taken out before Init so that the old weight is subtracted: an item going from 10 to
            // 12 takes off 10 and then adds 12. The slots are not touched.
            HandleItemUnequip(item);
            item.Init(item.Data, Owner?.GetItemUpgradeInfo(item.TemplateId));
            HandleItemEquip(item);
        }
        if (Owner != null) ReinitCaptain(Owner.GetCaptain(Data.captain));
    }

    /// <summary>
    /// The event does not carry the old weight, so the total is summed again instead of adjusted.
    /// </summary>
    void OnItemStatChanged(Parameter parameter) { if (parameter == Parameter.Weight) equipmentWeight = Equipment.Sum(item => item.Weight); }
    public void OnItemDestroyed(AbstractEquipment item) => onStatChanged?.Invoke();
    public void Reset() => onStatChanged?.Invoke();

    public Slot? GetSlot(Vector2Int coords) => Slots.Find(slot => slot.coords == coords);
    /// <summary>
    /// Compares only the item's own SlotCoords, not the other cells it covers. GetEquipmentAccurate
    /// does check those: an item at (2, 1) with offset (1, 0) is found there for (3, 1), but not
    /// here.
    /// </summary>
    public AbstractEquipment? GetEquipmentByCoords(Vector2Int coords) => Equipment.Find(item => item.SlotCoords == coords);
    public AbstractEquipment? GetEquipmentBySlotCoords(Vector2Int coords, int layer) =>
        Equipment.Find(item => item.SlotCoords == coords && item.Layer == layer);

    public AbstractEquipment? GetEquipmentAccurate(Vector2Int coords, int layer) =>
        Equipment.Find(item => item.Layer == layer && Array.Exists(item.Data.offsets, offset => item.SlotCoords + offset == coords));

    public int GetActiveSlotCount()
    {
        // Read once, because the property asks the owner again on each use.
        var upgrades = Upgrades;
        return Slots.Count(slot => !slot.lockedForEquip && (slot.requiredUpgrade == 0 || upgrades.Contains(slot.requiredUpgrade)));
    }

    // ---- counts and ratings

    public float CannonRatingCalculated { get; private set; }
    public float ShootingRatingCalculated { get; private set; }
    public float BoardingRatingCalculated { get; private set; }
    public float DefenseRatingCalculated { get; private set; }

    public void CalculateEquipmentRating()
    {
        var (cannon, shooting, boarding, defense) = (Equipment.Sum(item => item.Data.CannonRating), Equipment.Sum(item => item.Data.ShootingRating),
            Equipment.Sum(item => item.Data.BoardingRating), Equipment.Sum(item => item.Data.DefenseRating));
        var total = cannon + shooting + boarding + defense;
        // Avoids a division by zero when the sums cancel out or no item has a rating.
        if (total == 0) total = 1;
        (CannonRatingCalculated, ShootingRatingCalculated, BoardingRatingCalculated, DefenseRatingCalculated) =
            (cannon / total, shooting / total, boarding / total, defense / total);
    }

    /// <summary>
    /// Also true for a ship without any items.
    /// </summary>
    public bool AllEquipmentDestroyed() => Equipment.TrueForAll(item => item.IsDestroyed);

    /// <summary>Sailors about to be resurrected count as alive.</summary>
    public int AliveCrewCount()
    {
        // Without the ability undead is null, the comparison with true fails, and only intact
        // sailors count.
        var (alive, undead) = (0, GetAbility(ShipAbilityType.UndeadCrew) as UndeadCrewAbility);
        foreach (var crew in Crew) if (!crew.IsDestroyed || undead?.CrewCanBeResurrected(crew) == true) alive++;
        return alive;
    }

    /// <summary>
    /// Searches the slots rather than the Crew list and does not check IsDestroyed, so a fallen
    /// sailor still in his slot counts.
    /// </summary>
    public bool IsAnySailorOnBoard() => Slots.Exists(slot => Array.Exists(slot.Equipment, item => item is Crew));
    public float CalcTotalDamage() => Equipment.Sum(item => item.GetSumDamage());
    public float GetPower() => Weapons.Sum(weapon => weapon.GetPower());
    /// <summary>
    /// Adds up the damage per second of the weapons at the given range, whereas GetPower takes no
    /// range.
    /// </summary>
    public float GetPowerForRange(float range) => Weapons.Sum(weapon => weapon.GetDPS(range));
    public string Print() => $"power_{MathF.Round(Utils.GetShipPower(this))}";
}
