/*
 * Holds one weapon's row of settings and derives its final damage from it. The underscored damage
 * fields receive the column values, and ApplyMultipliers writes scaled copies to the fields
 * without underscores. Code that needs scaled damage must therefore read those copies, and only
 * after ApplyMultipliers has run. The other columns are used as read.
 */
namespace Brinewake.Core.Weapons;

public sealed class WeaponTemplate : AbstractEquipmentTemplate
{
    // As written in the row, before the game parameter that scales them is applied.
    [Column("damage_crew")] public float _damageCrew;
    [Column("damage_weapon")] public float _damageWeapon;
    [Column("damage_armor_direct")] public float _damageArmorDirect;
    [Column("damage_armor_above")] public float _damageArmorAbove;
    [Column("damage_ship")] public float _damageShip;
    /// <summary>
    /// Without a column of their own, these stay 0 until ApplyMultipliers fills them.
    /// </summary>
    public float damageCrew, damageWeapon, damageArmorDirect, damageArmorAbove, damageShip;
    [Column("damage_type")] public DamageType damageType;
    [Column("type")] public WeaponType weaponType;
    [Column("fx")] public string fxPrefix = "";
    [Column("abilities")] public string[] abilities = [];
    [Column("attack_pattern")] public AttackPattern attackPattern;
    [Column("accuracy")] public float accuracy;
    [Column("accuracy_increase")] public float accuracyIncrease;
    [Column("reload_effort")] public FloatRange reloadEffort = new(0, 0);
    [Column("reload_effort_long")] public float longReloadEffort;
    [Column("max_attack_distance")] public float maxAttackDistance;
    [Column("settings")] public string settingsId = "";
    [Column("main_attack_type")] public string mainAttackType = "";
    [Column("aim_time")] public FloatRange aimTime = new(0, 0);
    [Column("on_destroy_crew_damage")] public float onDestroyCrewDamage;
    [Column("switch_target_chance")] public float switchTargetChance;
    [Column("shots_per_reload")] public int shotsPerReload;
    [Column("shots_delay")] public float shotsDelay;
    [Column("rotation_speed")] public float rotationSpeed;
    [Column("rotation_limit_mult")] public float rotationLimitMult;
    [Column("can_be_used_in_boarding")] public bool canBeUsedInBoarding;
    [Column("damage_ship_in_boarding")] public bool damageShipInBoarding;
    /// <summary>In degrees; negative for no limit.</summary>
    [Column("shot_angle_limit")] public int shotAngleLimit = -1;
    [Column("crit_chance")] public float critChance;
    [Column("crit_mult")] public float critMult = 1;

    /// <summary>
    /// weightTargetSelectData must be set before this is read; a null there throws.
    /// </summary>
    public override int AttackersLimit => weightTargetSelectData!.attackersLimit;
    public override string GetIconType() => "Weapon";
    public override string GetBattleModelFolderName() => "Weapon";

    public override void ApplyMultipliers()
    {
        // Each result is computed from the unscaled field, so calling this again after the
        // modifier changes does not compound. With a row value of 10, a factor of 2 gives 20, and
        // a later factor of 3 gives 30, not 60. A new scaled damage column needs a pair of fields
        // and a line here.
        var factor = GameParameters.damageDefenceModifier;
        damageCrew = _damageCrew * factor;
        damageWeapon = _damageWeapon * factor;
        damageArmorDirect = _damageArmorDirect * factor;
        damageArmorAbove = _damageArmorAbove * factor;
        damageShip = _damageShip * factor;
    }
}
