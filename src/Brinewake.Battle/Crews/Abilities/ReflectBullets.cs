/*
 * Turns a suitable bullet back when the count in CountedCrewAbility allows it. SendsBack calls
 * TryApply, and ReflectProjectile then picks a target, changes the existing attack and launches
 * the same projectile again.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class ReflectBullets(AbstractBaseAbilityTemplate template) : CountedCrewAbility(template)
{
    readonly BulletTargetSelector targetSelector = new();
    float damageAfterMult;

    protected override void Read(AbilityValues values) => damageAfterMult = values.Float("damage_after_mult", 1);

    public override bool SendsBack(AbstractProjectile projectile) => TryApply(projectile);

    public bool TryApply(AbstractProjectile projectile)
    {
        // Suitability is checked first, so other projectiles do not reach the counted TryApply.
        if (!IsSuitableProjectile(projectile) || !TryApply()) return false;
        ReflectProjectile(projectile);
        return true;
    }

    public static bool IsSuitableProjectile(AbstractProjectile projectile) =>
        projectile.attack.damageType == DamageType.Bullet && Reflection.IsSupported(projectile.attack, bulletsOnly: true);

    public void ReflectProjectile(AbstractProjectile projectile)
    {
        var attack = projectile.attack;
        // Kept in a local, so Launch gets the original shooter whatever TurnAgainstOwner does to
        // the attack.
        var shooter = attack.owner!;
        var target = targetSelector.FindHitTarget(Node, shooter);
        if (attack is CrewRangeAttack shot) shot.targetNode = target;
        else if (attack is MachinegunAttack burst) burst.target = target;
        else throw new InvalidOperationException("Unknown projectile attack type " + attack.GetType().Name);
        // Multiplies what is already there: 0.5 with damage_after_mult 0.8 becomes 0.4.
        attack.damageMultiplier *= damageAfterMult;
        Reflection.TurnAgainstOwner(attack, BattleLogic);
        projectile.Launch(projectile.Position, shooter, attack, true);
    }
}
