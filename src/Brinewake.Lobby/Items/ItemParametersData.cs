/*
 * Finds the icon for a parameter in a table that is written by icon, because several parameters
 * often share one. The table is turned round once, when the class is first used, and is only read
 * afterwards.
 */
namespace Brinewake.Lobby.Items;

/// <summary>The icons of item parameters.</summary>
public static class ItemParametersData
{
    /// <summary>
    /// SelectMany makes one pair per parameter, so the heart row yields four entries, each with its
    /// own Sprite for icon/heart. A parameter may appear in one row only: ToDictionary throws on a
    /// repeated key, and the class could then not be used at all.
    /// </summary>
    [Shared("never changes")]
    static readonly Dictionary<Parameter, Sprite> icons = new (string Icon, Parameter[] Parameters)[]
    {
        ("heart", [Parameter.Health, Parameter.Durability, Parameter.ForceFieldHealth, Parameter.RumAuraHealth]),
        ("weight", [Parameter.Weight]),
        ("shield-half-full", [Parameter.Resist, Parameter.BulletResist, Parameter.CannonballResist, Parameter.ExplosionResist,
            Parameter.MeleeResist]),
        ("crosshairs", [Parameter.AimTime, Parameter.RumAuraAim]),
        ("sword-cross",
        [
            Parameter.Damage, Parameter.DamageShip, Parameter.DamageDirectArmor, Parameter.DamageAboveArmor, Parameter.DamageCrew,
            Parameter.DamageWeapon, Parameter.MeleeDamage,
            Parameter.ExplosionDamage, Parameter.ExplosionShipDamage, Parameter.SpikesEnemyDamage, Parameter.SpikesAlliesDamage,
        ]),
        ("timer-sand", [Parameter.Cooldown, Parameter.ReloadDifficulty, Parameter.CooldownBonus, Parameter.ForceFieldCooldown]),
        ("musket", [Parameter.AttackPattern, Parameter.RangeDamageCrew, Parameter.ExplosionRadius]),
        ("bullseye", [Parameter.Accuracy, Parameter.MeleeAccuracy, Parameter.RangeAccuracy]),
        ("rotate-right", [Parameter.RotationSpeed]),
        ("timer-outline", [Parameter.MeleeCooldown, Parameter.RangeAttackReload]),
        ("bullseye-arrow", [Parameter.AccuracyBonus]),
        ("hammer-wrench", [Parameter.Repair, Parameter.CannonRepair, Parameter.ShipRepair]),
        ("cannonball", [Parameter.ReloadEffortPerTact, Parameter.RumAuraReload]),
        ("run-fast", [Parameter.Speed, Parameter.SpikesDebuff]),
        ("medical-bag", [Parameter.Heal]),
        ("fire", [Parameter.FireExtinguishTime]),
        ("blur-radial", [Parameter.AoeRadius]),
        ("sword", [Parameter.DamageBonus]),
    }.SelectMany(row => row.Parameters, (row, parameter) => (parameter, row.Icon)).ToDictionary(row => row.parameter,
        row => new Sprite("icon/" + row.Icon));

    /// <summary>
    /// A parameter missing from the table gives null instead of an exception, and ItemParameter
    /// passes that on to its image.
    /// </summary>
    public static Sprite? GetIcon(Parameter parameter) => icons.TryGetValue(parameter, out var icon) ? icon : null;
}
