namespace Brinewake.Battle.Crews.Models;

/// <summary>Grenades, nets and harpoons thrown by hand.</summary>
public sealed class ThrowableAttackEffects : AbstractRangeAttackEffects
{
    public override AttackType attackType => AttackType.Throw;

    protected override void LaunchProjectile(AbstractProjectile projectile, AbstractAttack attack)
    {
        // Some bombs are thrown as a shot at a single item.
        if (attack is CrewRangeAttack { targetNode: { } aim })
        {
            projectile.Launch(SpawnPoint, aim, attack, true);
            return;
        }
        Throw(projectile, (ThrowableAttack)attack);
    }
}
