/*
 * Tracks arcing projectiles that can be intercepted, from the launch event until a hit event finds
 * them no longer in flight, so that TakeProjectile can hand each one to a single gun.
 */
namespace Brinewake.Battle.Flow;

public sealed partial class SimpleBattleLogic
{
    readonly OrderedDictionary<AbstractProjectile, ProjectileData> arcProjectiles = [];
    readonly List<AbstractProjectile> possibleTargets = [];

    void OnProjectileHit(object? data)
    {
        var hit = (ProjectileHitData)data!;
        HandleShipDamage(hit.attack, hit.result.hullDamage);
        // Any hit clears out all projectiles that are no longer in flight, not just its own. Going
        // backwards keeps the remaining indexes valid after RemoveAt.
        for (var i = arcProjectiles.Count - 1; i >= 0; i--) if (!arcProjectiles.GetAt(i).Key.IsLaunched) arcProjectiles.RemoveAt(i);
    }

    void OnProjectileLaunched(object? data)
    {
        var (projectile, reflected) = (ProjectileLaunchData)data!;
        if (projectile is not ArcProjectile { CanBeAttacked: true, attack.owner: not null })
        {
            // Projectiles are reused, also for shots that cannot be intercepted.
            arcProjectiles.Remove(projectile);
            return;
        }
        // A relaunch clears isTaken, so a gun may claim the projectile again.
        if (arcProjectiles.ContainsKey(projectile)) arcProjectiles[projectile] = new(reflected, false);
        else arcProjectiles.Add(projectile, default);
    }

    /// <summary>Assigns an enemy projectile in flight to a gun that can shoot it down. No other gun gets the same one.</summary>
    public AbstractProjectile? TakeProjectile(Weapon weapon, Func<AbstractProjectile, bool>? filter)
    {
        possibleTargets.Clear();
        // The chained comparison reads as (same side) == isReflected: an enemy shot qualifies
        // until it is reflected, and a shot from the gun's own side only once it is. A null filter
        // accepts everything.
        foreach (var (projectile, data) in arcProjectiles)
            if (!data.isTaken && projectile.IsLaunched && projectile.attack!.owner!.isPlayer == weapon.GraphNode.isPlayer == data.isReflected
                && projectile.FlightProgress < GameParameters.antiProjectileTargetProgressLimit && filter?.Invoke(projectile) != false)
                possibleTargets.Add(projectile);
        if (Utils.Random(possibleTargets) is not { } chosen) return null;
        arcProjectiles[chosen] = arcProjectiles[chosen] with { isTaken = true };
        return chosen;
    }
}
