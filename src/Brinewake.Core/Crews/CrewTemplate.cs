/*
 * Describes a kind of sailor: movement, melee and ranged attack, repairs, healing and the tasks he
 * can do. Most values come straight from table columns. OnDeserialized then puts the raw ones into
 * the form that other code reads, by reversing the task order and sorting the target filters into
 * two lists, so the template is not ready for use before it has run. Sailors of type Captain take
 * their icon type and name text from the captains' sets.
 */
namespace Brinewake.Core.Crews;

public sealed class CrewTemplate : AbstractEquipmentTemplate
{
    [Column("speed")] public float movementSpeed;
    [Column("attack_melee_cd")] public FloatRange meleeCooldown = new(0, 0);
    [Column("attack_melee_dmg")] public float meleeDamage;
    [Column("attack_melee_accuracy")] public float meleeAccuracy;
    [Column("attack_melee_radius")] public int meleeRadius;
    [Column("attack_melee_time")] public int meleeAttackTime;
    [Column("attack_melee_dodge_chance")] public float meleeAttackDodgeChance;
    [Column("attack_melee_damage_type")] public DamageType meleeAttackDamageType;
    [Column("attack_range_cd")] public FloatRange rangeCooldown = new(0, 0);
    [Column("aim_time")] public FloatRange aimTime = new(0, 0);
    [Column("range_damage_crew")] public float rangeDamageCrew;
    [Column("range_damage_equipment")] public float rangeDamageEquipment;
    [Column("attack_range_radius")] public int rangeAttackRadius;
    [Column("max_attack_distance")] public float maxAttackDistance;
    [Column("attack_range_aoe_radius")] public int rangeAttackAOERadius;
    [Column("attack_range_accuracy")] public float rangeAccuracy;
    [Column("attack_range_dodge_chance")] public float rangeAttackDodgeChance;
    [Column("attack_range_switch_target")] public float rangeAttackSwitchTargetChance;
    [Column("attack_range_damage_type")] public DamageType rangeAttackDamageType;
    [Column("attack_range_pattern")] public AttackPattern rangeAttackPattern;
    /// <summary>Reload effort added to a gun in each step.</summary>
    [Column("reload_effort_per_tact")] public FloatRange weaponReloadPerTact = new(0, 0);
    [Column("accuracy")] public float accuracyBonus;
    [Column("repair_cannon_hp")] public float weaponRepair;
    [Column("repair_utility_hp")] public float utilityRepair;
    [Column("repair_ship_hp")] public int shipRepair;
    [Needed("heal")] public TemplateParameter heal = new();
    /// <summary>
    /// CaptainTemplate.Suits counts a sailor as a shooter only if this is not None and
    /// rangeAttackDamageType is Bullet.
    /// </summary>
    [Column("range_attack_type")] public RangeAttackType rangeAttackType;
    [Column("sitting_accuracy_mult")] public float sittingAccuracyMultiplier;
    [Column("can_shoot_before_boarding")] public bool canShootBeforeBoarding;
    [Column("can_shoot_in_boarding")] public bool canShootInBoarding;
    /// <summary>Sorted by rising importance, so that a task's index is its priority. The table has them the other way round.</summary>
    [Needed("tasks_priority")] public CrewTaskType[] availableTasks = [];
    /// <summary>
    /// Captain switches the icon type and the name key, but the battle model folder stays "Crew".
    /// </summary>
    [Column("type")] public CrewType type;
    [Column("fire_extinguish_time")] public float fireExtinguisTime;
    [Column("abilities")] public string[] abilities = [];
    [Column("prefer_attack_to_shield")] public bool preferAttackToShield;
    [Column("prefer_attack_to_weapons")] public bool preferAttackToWeapons;
    [Column("shots_per_reload")] public int shotsPerReload;
    /// <summary>Item groups, each with + or - before it.</summary>
    [Needed("range_targets_filters")] public string[] rangeTargetsFilters = [];
    [Column("prefer_captain_as_targer")] public bool preferCaptainAsTarget;
    [Column("ignore_item_link")] public bool ignoreItemLink;
    [Column("weapon_reload_attack_radius")] public int weaponReloadAttackRadius;
    [Column("melee_crit_chance")] public float meleeCritChance;
    [Column("melee_crit_mult")] public float meleeCritMult = 1;
    [Column("range_crit_chance")] public float rangeCritChance;
    [Column("range_crit_mult")] public float rangeCritMult = 1;
    /// <summary>
    /// Filled by OnDeserialized from rangeTargetsFilters, not from columns of their own.
    /// </summary>
    public List<ItemType> rangeTargetsExcluded = [], rangeTargetsIncluded = [];

    /// <summary>
    /// Needs weightTargetSelectData to be loaded; both limits throw while it is null.
    /// </summary>
    public override int AttackersLimit => weightTargetSelectData!.attackersLimit;
    public override int AttackersLimitBoarding => weightTargetSelectData!.boardingAttackersLimit;
    public override int TargetLayer => 0;
    /// <summary>
    /// "Captains" equals CaptainTemplate.ICON_TYPE, so a change to one must be made to the other.
    /// </summary>
    public override string GetIconType() => type == CrewType.Captain ? "Captains" : "Crew";
    public override string GetBattleModelFolderName() => "Crew";
    /// <summary>
    /// The same prefix as in CaptainTemplate, so a captain and his sailor show the same text when
    /// their names are equal.
    /// </summary>
    public override string GetLocalizationNameKey() => type == CrewType.Captain ? "captain_name_" + name : base.GetLocalizationNameKey();

    public override void OnDeserialized()
    {
        // Reverses in place: a row with "shoot,hide" ends as hide at 0 and shoot at 1, which makes
        // shoot the more important. A second run would turn the order back.
        Array.Reverse(availableTasks);
        // CrewData starts its own parameter from this one, so the flags are set here, at loading.
        heal.SetUsedAsPercent().SetUsedAsFloat();
        // New lists keep a repeated run from adding the same filters twice.
        rangeTargetsIncluded = [];
        rangeTargetsExcluded = [];
        // The sign picks the list and the text after it is parsed as an item type. ListOf is
        // evaluated first, so a rule with a bad sign fails there, before the rest is parsed.
        foreach (var rule in rangeTargetsFilters) ListOf(rule).Add(Utils.ParseEnum<ItemType>(rule[1..]));
    }

    /// <summary>
    /// An empty rule yields the null character from FirstOrDefault, matches neither sign and ends
    /// in the same exception as an unknown one.
    /// </summary>
    List<ItemType> ListOf(string rule) => rule.FirstOrDefault() switch
    {
        '+' => rangeTargetsIncluded,
        '-' => rangeTargetsExcluded,
        var sign => throw new BadDataException($"Неизвестное правило {sign}"),
    };
}
