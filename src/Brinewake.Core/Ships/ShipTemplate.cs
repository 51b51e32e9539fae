/*
 * Holds one ship's row of balance data and answers questions about its deck, hull upgrades and
 * levels. Columns fill the fields, and ApplyMultipliers must run after that to derive the prices
 * that the rest of the game reads. Deck methods work on the slot grid, hull upgrade methods on two
 * arrays indexed by upgrade number minus one, and level methods pass this ship's id to
 * ShipUpgradeList. Hull upgrades and ship levels are separate systems, although their member names
 * look alike.
 */
namespace Brinewake.Core.Ships;

public sealed class ShipTemplate : AbstractTemplate, IUIHelper
{
    public const string SlotsColumnName = "slot_array", UpgradeCostColumnName = "upgrade_cost";
    public const char CostDelimiter = ',';

    /// <summary>Slots row by row from west to east; size is the number of rows and columns.</summary>
    public readonly record struct Grid(EquipSlotTemplate[] slots, Vector2Int size);

    [Column("type")] public string type = "";
    [Column("name")] public string name = "";
    [Column("icon_name")] public string iconName = "";
    [Column("model")] public string model = "";
    [Column("health")] public TemplateParameter health = new();
    [Column("min_speed")] public float minSpeed;
    [Column("max_speed")] public float maxSpeed;
    [Column("rotation_speed")] public float rotationSpeed;
    /// <summary>
    /// Prices as the table gives them. The scaled copies without the underscore stay 0 until
    /// ApplyMultipliers writes them.
    /// </summary>
    [Column("cost_purchase_soft")] public int _costPurchaseSoft;
    [Column("cost_unlock_hard")] public int _costUnlockHard;
    public int costPurchaseSoft, costUnlockHard;
    [Column("is_unavailable_for_user")] public bool isUnavailableForUser;
    [Column("repair_time")] public TimeSpan repairTime;
    [Column("repair_cost_hard")] public int repairCostHard;
    [Column("power")] public int power;
    [Column("win_exp")] public int winExp;
    [Column("win_soft")] public int winSoft;
    [Column(UpgradeCostColumnName)] public int[] upgradesCost = [];
    [Column("upgrade_max_weight_increase")] public int[] upgradeMaxWeightIncrease = [];
    [Column("max_weight")] public int maxWeight;
    [Column("boarding_ropes")] public int boardingRopes;
    [Column("passive_abilities")] public string[] passiveAbilities = [];
    [Column("equipment_template")] public string initialEquipmentTemplateId = "";
    [Column(SlotsColumnName)] public Grid grid = new([], default);
    [Column("class")] public ShipClass shipClass;
    [Column("mm_min_power")] public float mmMinPower = 10;
    [Column("mm_base_power")] public float mmBasePower = 100;
    [Column("mm_upgrade_power")] public float mmUpgradePower = 50;
    /// <summary>Defeats with this ship only lower the rating of players who have at most this value.</summary>
    [Column("defeat_rating_limit")] public int defeatRatingLimit;

    public EquipSlotTemplate[] slots => grid.slots;
    public Vector2Int gridSize => grid.size;

    public override void ApplyMultipliers()
    {
        // The cast drops the fraction: a raw price of 15 with a modifier of 1.5 gives 22.
        costPurchaseSoft = (int)(_costPurchaseSoft * GameParameters.moneyModifier);
        costUnlockHard = (int)(_costUnlockHard * GameParameters.moneyModifier);
        health.Multiply(GameParameters.shipsHealthModifier);
    }

    public override bool IsAvailableForUser(int userLevel) => !isUnavailableForUser && base.IsAvailableForUser(userLevel);

    // ---- deck

    public EquipSlotTemplate? GetSlot(int row, int column) => Array.Find(slots, slot => slot.coords == new Vector2Int(row, column));

    /// <summary>Counts the slots for items: those available from the start, and those unlocked by upgrades. Crew-only slots do not count.</summary>
    public void CalcSlotsCount(out int ordinary, out int upgrade)
    {
        // A slot that is locked for equipment and is not an upgrade slot falls into neither count.
        ordinary = slots.Count(slot => slot is { IsUpgradeSlot: false, LockedForEquip: false });
        upgrade = slots.Count(slot => slot.IsUpgradeSlot);
    }

    /// <summary>The corners of the area unlocked by these hull upgrades; null for all slots.</summary>
    public (Vector2Int min, Vector2Int max) CalcUsedGridLimits(ICollection<int>? upgrades)
    {
        // An empty deck gives two zero corners instead of the start values below.
        if (slots.Length == 0) return default;
        // The start values are inverted, so the first slot that counts replaces both corners.
        // Slots at (2, 3) and (4, 1) give the corners (2, 1) and (4, 3).
        var (min, max) = (new Vector2Int(1000, 1000), new Vector2Int(-1000, -1000));
        foreach (var slot in slots)
        {
            // With null upgrades the call yields null, which is not equal to false, so no slot is
            // skipped.
            if (slot.IsUpgradeSlot && upgrades?.Contains(slot.requiredUpgrade) == false) continue;
            min = new(Math.Min(min.x, slot.coords.x), Math.Min(min.y, slot.coords.y));
            max = new(Math.Max(max.x, slot.coords.x), Math.Max(max.y, slot.coords.y));
        }
        return (min, max);
    }

    /// <summary>
    /// Tests just the upgrade number, so slots locked for equipment are returned too.
    /// </summary>
    public IEnumerable<EquipSlotTemplate> GetSlotsForEnemies() => slots.Where(slot => slot.requiredUpgrade == 0);
    public EquipmentTemplate? InitialEquipment => EquipmentTemplateList.TryGetValue(initialEquipmentTemplateId, out var build) ? build : null;

    // ---- hull upgrades, numbered from 1

    public int MaxUpgradeLevel => upgradesCost.Length;

    /// <summary>
    /// Valid numbers run from 1 to the length of the array: with costs of 100 and 250, upgrade 2
    /// costs 250, while 0 and 3 throw.
    /// </summary>
    public int GetUpgradeCost(int upgrade) => upgrade >= 1 && upgrade <= MaxUpgradeLevel
        ? upgradesCost[upgrade - 1]
        : throw new ArgumentException($"Не существует улучшения {upgrade} для корабля {id}");

    /// <summary>
    /// Unlike the cost, a number outside the array gives 0, so the weight array may be shorter than
    /// the cost array.
    /// </summary>
    public int GetWeightUpgradeBonus(int upgrade) => upgradeMaxWeightIncrease.ElementAtOrDefault(upgrade - 1);
    /// <summary>
    /// A base of 100 with increases of 10 and 20 gives 130 for upgrades 1 and 2. A number passed
    /// twice is added twice.
    /// </summary>
    public int CalcMaxWeight(IEnumerable<int> upgrades) => maxWeight + upgrades.Sum(GetWeightUpgradeBonus);

    // ---- ship levels

    public int MaximumUpgradeLevel => ShipUpgradeList.GetMaxLevel(id);
    public bool FullyUpgraded(int level) => ShipUpgradeList.IsFullyUpgraded(id, level);
    /// <summary>
    /// The price is stored with the level being reached, so a buyer passes the current level plus
    /// one. That level must have a row, because Get returns null without one and the read throws.
    /// </summary>
    public int UpgradeSoftPrice(int level) => ShipUpgradeList.Get(id, level)!.softPrice;
    public int UpgradeFragmentPrice(int level) => ShipUpgradeList.Get(id, level)!.fragmentPrice;
    public int GetPersonalUpgradeMaxLevel() => 0;

    public string GetIconName() => iconName;
    public string GetIconType() => "Ships";
    public string GetLocalizationNameKey() => "ship_name_" + name;
    public string GetLocalizationDescriptionKey() => "ship_description_" + name;
}
