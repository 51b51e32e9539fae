namespace Brinewake.Battle.Crews.Models;

/// <summary>Pistols and muskets: a muzzle flash and a bullet.</summary>
public class RangeWeaponAttackEffects : AbstractRangeAttackEffects
{
    public Effect? shootParticles;

    public override AttackType attackType => AttackType.Shoot;

    public override void StartEffect(AbstractAttack? param)
    {
        shootParticles?.Stop();
        shootParticles?.Play();
        base.StartEffect(param);
    }

    protected override void LaunchProjectile(AbstractProjectile projectile, AbstractAttack attack)
    {
        // Captains with a pistol may have abilities that throw something.
        if (attack is ThrowableAttack thrown)
        {
            Throw(projectile, thrown);
            return;
        }
        var shot = (CrewRangeAttack)attack;
        IExtension?[] extensions = [TryGetProjectileExtension(shot.baseProjectileAbility), TryGetProjectileExtension(shot.projectileAbility)];
        projectile.Launch(SpawnPoint, shot.targetNode!, attack, true, extensions.OfType<IExtension>());
    }
}
