/*
 * Takes a projectile from the pool, sends it to the target or astray, and settles the attack on
 * landing. StartEffect chooses the course, LaunchProjectile finds the target for the kind of
 * attack, and OnHit tells the sailor, deals the damage and shows the impact. Whether the shot
 * misses is already fixed in the attack before the launch.
 */
namespace Brinewake.Battle.Crews.Models;

/// <summary>Launches a projectile. The attack is performed where it lands.</summary>
public abstract class AbstractRangeAttackEffects : AttackEffects
{
    public required Template<AbstractProjectile> projectilePrefab;
    /// <summary>Near the hand, but not part of the figure: how it moves must not decide whether a shot hits.</summary>
    public required SceneObject projectileSpawnPoint;
    /// <summary>Shown where the projectile lands.</summary>
    public Template<ParticleSystemEffect>? hitPrefab;

    IAudioService? audioPlayer;
    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    public Vector3 SpawnPoint => projectileSpawnPoint.WorldPosition;

    protected override void OnCreated()
    {
        // Pools are filled in advance only where a BattleEventManager exists, so a figure shown
        // elsewhere does not prepare projectiles.
        if (!BattleEventManager.DoesInstanceExist()) return;
        ObjectPool.Prepare(projectilePrefab);
        ObjectPool.Prepare(hitPrefab);
    }

    public override void StartEffect(AbstractAttack? param)
    {
        if (param is not { } attack) return;
        audioPlayer?.Play(attackType == AttackType.Throw ? "crew_throw" : "crew_shot", Object.WorldPosition);
        var projectile = ObjectPool.Spawn(projectilePrefab, SpawnPoint, Quaternion.Identity, Object.Parent).Get<AbstractProjectile>()!;
        (attack.LoadedAbility as APProjectileAbility)?.Follow(projectile);
        if (attack.IsMiss)
        {
            // A miss needs somewhere to fly too, so the target ship supplies a fake target.
            projectile.LaunchAstray(SpawnPoint, attack.targetShip.shipObject!.CreateFakeTarget(), attack, true);
            attack.owner?.Item.Model?.UIPanel?.ShowMissIndicator();
        }
        else LaunchProjectile(projectile, attack);
        projectile.onHit += OnHit;
    }

    /// <summary>Some bombs are thrown as a shot at a single item, and captains with a pistol may throw something, so this handles both.</summary>
    void LaunchProjectile(AbstractProjectile projectile, AbstractAttack attack)
    {
        switch (attack)
        {
            case CrewRangeAttack shot:
                projectile.Launch(SpawnPoint, shot.targetNode!, shot, true, Flights(shot.baseProjectileAbility, shot.projectileAbility));
                break;
            // Has to stand before the general case, which matches any thrown attack: an item as
            // target takes precedence over the node.
            case ThrowableAttack { targetItemNode: { } item } thrown:
                projectile.Launch(SpawnPoint, item, thrown, true, Flights(thrown.projectileAbility));
                break;
            case ThrowableAttack thrown:
                projectile.Launch(SpawnPoint, thrown.targetNode!, thrown, true, Flights(thrown.projectileAbility));
                break;
        }
    }

    /// <summary>
    /// Absent abilities and those without a flight yield null, which OfType drops, so Launch may
    /// receive an empty sequence but no null entries.
    /// </summary>
    static IEnumerable<IExtension> Flights(params CrewBattleAbility?[] abilities) =>
        abilities.Select(ability => ability?.CreateFlight()).OfType<IExtension>();

    protected virtual void OnHit(Vector3 hitPosition, AbstractAttack attack)
    {
        (attack.owner?.Item as Crew)?.OnProjectileHit();
        // A miss deals no damage and sends no event, yet the sailor is told of the landing and the
        // impact is still shown.
        if (!attack.IsMiss)
            BattleEventManager.SendEvent(BattleEvents.ProjectileHit,
                new ProjectileHitData(attack, DamageManager.PerformeAttack(attack), hitPosition));
        if (hitPrefab != null) ObjectPool.Spawn(hitPrefab, hitPosition, Quaternion.Identity, Object.Parent);
    }
}
