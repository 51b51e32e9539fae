/*
 * Acts on a projectile instead of an item: unless it missed, it can end the projectile's flight
 * and let the owner's splinters work on it, and it adds no damage to the result.
 */
namespace Brinewake.Battle.Attacks;

public sealed class AntiProjectileAttack : AbstractAttack
{
    /// <summary>Not set for a miss.</summary>
    public AbstractProjectile target = null!;
    public bool isMiss, needDestroyTarget;

    public override bool IsMiss => isMiss;
    public override float GetDamage(AbstractEquipment target) => 0;

    public override void Perform(AttackResult result)
    {
        if (isMiss) return;
        if (needDestroyTarget) target.ForceFinish();
        if (owner?.Item.GetBattleAbility<Splinters>() is { } splinters && splinters.CanBeApplied(target)) splinters.Apply(target);
    }
}
