namespace Brinewake.Battle.Crews.Models;

/// <summary>Pistols and muskets: a flash, and a bullet on its way to an item.</summary>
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
        // Captains with a pistol have abilities that throw.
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
