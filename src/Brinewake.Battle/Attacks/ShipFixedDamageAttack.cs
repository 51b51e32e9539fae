/*
 * Applies a preset amount of damage to the target ship's hull, with no miss and no per-item
 * damage.
 */
namespace Brinewake.Battle.Attacks;

public sealed class ShipFixedDamageAttack : AbstractAttack
{
    public float damage;
    public override bool IsMiss => false;
    public override float GetDamage(AbstractEquipment target) => 0;
    public override void Perform(AttackResult result) => result.hullDamage = targetShip.ApplyDamage(damage, damageType);
}
