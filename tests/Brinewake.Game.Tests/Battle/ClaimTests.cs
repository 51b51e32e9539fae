/*
 * Checks that TakeProjectile gives a flying ball to a gun once and then returns null. Claim always
 * asks for the same gun, and the same ball is launched twice with different attacks.
 */
namespace Brinewake.Game.Tests.Battle;

public class ClaimTests
{
    /// <summary>Projectiles fly again for others, also for shots that no gun may claim.</summary>
    [Test]
    public void A_shot_is_claimed_once_and_only_while_it_is_somebodys()
    {
        using var arena = new Arena();
        var (gun, target) = (arena.FoeGun, arena.Sailor.GraphNode.CurrentNode);
        var ball = arena.World.Templates.Copy<AbstractProjectile>("effects/projectile_ball", arena.World.Root);
        AbstractProjectile? Claim() => arena.Rules.TakeProjectile(arena.Gun, null);

        ball.Launch(default, target, new CannonAttack { owner = gun.GraphNode, weaponNode = (WeaponNode)gun.GraphNode, targetNode = target, targetShip = arena.Ship, graph = arena.Graph }, true);
        Assert.That((Claim(), Claim()), Is.EqualTo((ball, (AbstractProjectile?)null)));
        // This attack sets neither owner nor weaponNode, so nothing of the earlier cannon shot may
        // linger on the ball.
        ball.Launch(default, target, new ShipFixedDamageAttack { targetShip = arena.Ship }, true);
        Assert.That(Claim(), Is.Null);
    }
}
