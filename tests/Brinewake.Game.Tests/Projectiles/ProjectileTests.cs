namespace Brinewake.Game.Tests.Projectiles;

public class ProjectileTests : BattleTest
{
    /// <summary>Ends without having done anything.</summary>
    sealed class Nothing : AbstractAttack
    {
        public override bool IsMiss => false;
        public override void Perform(AttackResult result) { }
        public override float GetDamage(AbstractEquipment target) => 0;
    }

    AbstractProjectile Spawn(string effect) =>
        ObjectPool.Spawn(new Template<AbstractProjectile>(World.Templates, "effects/" + effect), Mine.shipObject!.Object.WorldPosition, Quaternion.Identity, Mine.shipObject.Object).Get<AbstractProjectile>()!;

    [TestCase("projectile_ball"), TestCase("projectile_bolt"), TestCase("grenade")]
    public void A_shot_lands_once_and_after_its_flight(string effect)
    {
        var shot = Spawn(effect);
        var (hits, flight) = (0, 0);
        shot.Launch(shot.Position, Theirs.shipObject!.Object, new Nothing { targetShip = Theirs }, cleanExtensions: true);
        shot.onHit += (_, _) => hits++;
        for (; hits == 0 && flight < 200; flight++) Step();
        Assert.That(flight * World.StepSeconds, Is.EqualTo(shot.FlightTime).Within(2 * World.StepSeconds));
        Step(100);
        Assert.That(hits, Is.EqualTo(1));
    }

    [Test]
    public void A_shot_goes_back_to_the_pool_and_flies_again()
    {
        var first = Spawn("projectile_ball");
        first.Launch(first.Position, Theirs.shipObject!.Object, new Nothing { targetShip = Theirs }, cleanExtensions: true);
        Advance(() => !first.Object.Active, 5);
        // The battle's own guns use the same pool.
        Assert.That(Enumerable.Range(0, 20).Select(_ => Spawn("projectile_ball")), Has.Member(first));
        Assert.That(first.Object.Find<Model>()!.Enabled, "it shows again");
    }

    [Test]
    public void What_has_landed_is_no_longer_seen()
    {
        Step(1000);
        var lying = World.Root.FindAll<AbstractProjectile>().Where(shot => shot.Object.InUse && !shot.IsLaunched && shot.Object.Find<Model>() is { Running: true });
        Assert.That(lying, Is.Empty);
    }
}
