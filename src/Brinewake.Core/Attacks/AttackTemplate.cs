/*
 * Describes one attack as a row of game data: how it picks its cell, its accuracy, and its damage,
 * with separate amounts for crew and equipment.
 */
namespace Brinewake.Core.Attacks;

public sealed class AttackTemplate : AbstractTemplate
{
    [Needed("attack_pattern")] public AttackPattern attackPattern;
    [Needed("damage_type")] public DamageType damageType;
    [Needed("damage_crew")] public float damageCrew;
    [Needed("damage_equipment")] public float damageEquipment;
    [Needed("accuracy")] public float accuracy;
    [Column("proj_model")] public string projectileModelName = "";
}
