/*
 * Checks how shots in flight are taken, by a gun that claims them through Rules.TakeProjectile and
 * by a net thrower that shoots at them. Each test builds its own Arena and disposes of it at the
 * end.
 */
namespace Brinewake.Game.Tests.Projectiles;

public class ClaimTests
{
    /// <summary>Projectiles are pooled and used again, even for shots that no gun may claim.</summary>
    [Test]
    public void A_shot_is_claimed_once_and_only_while_it_is_somebodys()
    {
        using var arena = new Arena();
        var (gun, target) = (arena.FoeGun, arena.Sailor.GraphNode.CurrentNode);
        // One object serves both launches below, so anything left over from the first would show
        // in the second.
        var ball = arena.World.Templates.Copy<AbstractProjectile>("effects/projectile_ball", arena.World.Root);
        AbstractProjectile? Claim() => arena.Rules.TakeProjectile(arena.Gun, null);

        ball.Launch(default, target, new CannonAttack
        {
            owner = gun.GraphNode,
            weaponNode = (WeaponNode)gun.GraphNode,
            targetNode = target,
            targetShip = arena.Ship,
            graph = arena.Graph,
        }, true);
        // Tuple elements are evaluated from left to right, so the first claim must return the ball
        // and the second, straight after it, nothing.
        Assert.That((Claim(), Claim()), Is.EqualTo((ball, (AbstractProjectile?)null)));
        // This attack names neither an owner nor a weapon. If the ball still carried the cannon's
        // data, the claim would succeed.
        ball.Launch(default, target, new ShipFixedDamageAttack { targetShip = arena.Ship }, true);
        Assert.That(Claim(), Is.Null);
    }

    /// <summary>Missed shots must not cause damage either.</summary>
    [Test]
    public void Nets_take_shots_out_of_the_air()
    {
        const string hands = "0-1-crew_deckhand-0,0-2-crew_deckhand-0,0-4-crew_deckhand-0,1-4-crew_deckhand-0";
        using var arena = new Arena(null, hands + ",1-2-weapon_net_thrower-1", hands + ",1-2-weapon_bronze_mortar-1,1-4-weapon_iron_cannon-1");
        arena.Give<Splinters>(arena.Gun, "cooldown:1,damage_mult:0.3,splinters_count:2,max_activation_distance:1");
        arena.Start();
        var (caught, missed) = (0, 0);
        // A net that did not miss counts as a catch only if its target is no longer flying, so a
        // hit without effect counts as neither.
        BattleEventManager.Subscribe(BattleEvents.ProjectileHit, data =>
        {
            if (((ProjectileHitData)data!).attack is not AntiProjectileAttack net) return;
            if (net.isMiss) missed++;
            else if (!net.target.IsLaunched) caught++;
        });
        // Stops as soon as both outcomes have been seen, and after 60 passes at the latest.
        for (var i = 0; i < 60 && (caught == 0 || missed == 0); i++) arena.Pass(1);
        Assert.That((caught, missed), Is.GreaterThanOrEqualTo((1, 1)));
    }
}
