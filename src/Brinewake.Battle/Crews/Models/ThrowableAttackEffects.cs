namespace Brinewake.Battle.Crews.Models;

/// <summary>Grenades, nets and harpoons thrown by hand.</summary>
public sealed class ThrowableAttackEffects : AbstractRangeAttackEffects
{
    public override AttackType attackType => AttackType.Throw;

    protected override void LaunchProjectile(AbstractProjectile projectile, AbstractAttack attack)
    {
        // Some bombs are thrown as a shot at one item.
        if (attack is CrewRangeAttack { targetNode: { } aim })
        {
            projectile.Launch(SpawnPoint, aim, attack, true);
            return;
        }
        var thrown = (ThrowableAttack)attack;
        IExtension[] extensions = TryGetProjectileExtension(thrown.projectileAbility) is { } extension ? [extension] : [];
        if (thrown.targetItemNode is { } item) projectile.Launch(SpawnPoint, item, attack, true, extensions);
        else projectile.Launch(SpawnPoint, thrown.targetNode!, attack, true, extensions);
    }
}
