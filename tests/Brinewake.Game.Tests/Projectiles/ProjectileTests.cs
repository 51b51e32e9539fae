/*
 * Follows single projectiles through a battle, from the pool to the target and back. The tests
 * take a shot with Spawn, start it with Launch, collect its hits through onHit and let time pass
 * with Step or Advance. ShootPiercing does all of this for the tests of piercing bullets and
 * returns the shot together with the units it struck. Begin builds a new line-up, so Mine and
 * Theirs have to be read after it.
 */
namespace Brinewake.Game.Tests.Projectiles;

public class ProjectileTests : BattleTest
{
    /// <summary>An attack without any effect.</summary>
    sealed class Nothing : AbstractAttack
    {
        /// <summary>
        /// Counts as a hit but does no damage, so the flight can be watched without changing the
        /// ships.
        /// </summary>
        public override bool IsMiss => false;
        public override void Perform(AttackResult result) { }
        public override float GetDamage(AbstractEquipment target) => 0;
    }

    /// <summary>
    /// The shot starts at the middle of the player's own ship and is attached to it. It may be an
    /// object that has flown before, which the test of the pool relies on.
    /// </summary>
    AbstractProjectile Spawn(string effect) =>
        ObjectPool.Spawn(new Template<AbstractProjectile>(World.Templates, "effects/" + effect), Mine.shipObject!.Object.WorldPosition,
            Quaternion.Identity, Mine.shipObject.Object).Get<AbstractProjectile>()!;

    [TestCase("projectile_ball"), TestCase("projectile_bolt"), TestCase("grenade")]
    public void A_shot_lands_once_and_after_its_flight(string effect)
    {
        var shot = Spawn(effect);
        var (hits, flight) = (0, 0);
        shot.Launch(shot.Position, Theirs.shipObject!.Object, new Nothing { targetShip = Theirs }, cleanExtensions: true);
        // No step lies between Launch and this line, so no hit can slip by uncounted.
        shot.onHit += (_, _) => hits++;
        // The step that brings the hit is counted as well. The limit of 200 makes a shot that
        // never lands fail the check below instead of looping for ever.
        for (; hits == 0 && flight < 200; flight++) Step();
        // Meanwhile the ships get closer to each other.
        Assert.That(flight * World.StepSeconds, Is.EqualTo(shot.FlightTime).Within(3 * World.StepSeconds));
        // Time for a second hit to show up, if the shot were to land twice.
        Step(100);
        Assert.That(hits, Is.EqualTo(1));
    }

    [Test]
    public void A_shot_goes_back_to_the_pool_and_flies_again()
    {
        var first = Spawn("projectile_ball");
        first.Launch(first.Position, Theirs.shipObject!.Object, new Nothing { targetShip = Theirs }, cleanExtensions: true);
        // The shot counts as returned once its object is inactive.
        Advance(() => !first.Object.Active, 5);
        // The guns of the battle use the same pool.
        Assert.That(Enumerable.Range(0, 20).Select(_ => Spawn("projectile_ball")), Has.Member(first));
        // A shot that has landed is hidden, so the model must be switched on again before the next
        // flight.
        Assert.That(first.Object.Find<Model>()!.Enabled, "it shows again");
    }

    [Test]
    public void What_has_landed_is_no_longer_seen()
    {
        // Long enough for the guns of both ships to fire, since this test launches nothing itself.
        Step(1000);
        // Looks for objects that are still in use and no longer fly, but whose model is still
        // running.
        var lying = World.Root.FindAll<AbstractProjectile>()
            .Where(shot => shot.Object.InUse && !shot.IsLaunched && shot.Object.Find<Model>() is { Running: true });
        Assert.That(lying, Is.Empty);
    }

    [Test]
    public void A_ricochet_strikes_a_second_target()
    {
        var (gun, first) = ((WeaponNode)Mine.Weapons[0].GraphNode, Theirs.Crew[0].GraphNode.CurrentNode);
        var attack = new CannonAttack
        {
            weaponNode = gun,
            owner = gun,
            weaponShip = Mine,
            targetShip = Theirs,
            targetNode = first,
            graph = Rules.graph,
            damageType = DamageType.Cannonball,
        };
        var struck = new List<GraphNode?>();
        var shot = Spawn("projectile_bolt");
        shot.Launch(shot.Position, first, attack, cleanExtensions: true, [new BounceSettings(1, 0)]);
        shot.onHit += (_, hit) => struck.Add(hit.TargetNode);
        Step(300);
        // Unique makes a bounce back to the same node fail, even though it would also give two
        // hits.
        Assert.That(struck, Has.Count.EqualTo(2).And.Unique);
    }

    (AbstractProjectile Shot, List<AbstractItemNode?> Struck) ShootPiercing(CrewNode shooter, CrewNode target)
    {
        var struck = new List<AbstractItemNode?>();
        var shot = Spawn("projectile_bolt");
        // Both times are set to one step, so that the single Step below carries the shot to its
        // target.
        shot.flightTime = shot.minFlightTime = World.StepSeconds;
        var attack = new CrewRangeAttack
        {
            crewNode = shooter,
            owner = shooter,
            targetShip = Theirs,
            targetNode = target,
            graph = Rules.graph,
            damageType = DamageType.Bullet,
        };
        // The filter lets the shot pierce only into nodes that are not the player's. This is what
        // spares a mate who stands beside the target.
        shot.Launch(shooter.crew.Model!.AimTargetPoint.WorldPosition, target, attack, cleanExtensions: true,
            [new PierceSettings(2, targetFilter: (node, _) => !node.isPlayer)]);
        shot.onHit += (_, hit) => struck.Add(hit.TargetUnitNode);
        // Just one step, so a shot that was sent back is still in the air when the caller looks at
        // IsLaunched.
        Step();
        return (shot, struck);
    }

    [Test]
    public void Who_stands_behind_a_shield_is_safe_from_a_piercing_shot_that_it_sends_back()
    {
        // The shield stands in the same cell as the rifleman it covers.
        Begin("0-1-crew_rifleman-0", "0-1-crew_rifleman-0,0-1-utility_plank_shield-1");
        var (shooter, target, cover) = (Mine.Crew[0].CrewNode, Theirs.Crew[0].CrewNode, Theirs.Equipment.OfType<Shield>().Single());
        // The ability is made by hand, so it must be initialised, tied to its shield and entered
        // in the shield's list before the shot is fired.
        var mirror = Arena.Make<ReflectProjectile>(cover, "cooldown:1,damage_mult:1,damage_type:bullet");
        mirror.Init(Rules, false);
        mirror.SetShield(cover);
        cover.battleAbilities.Add(mirror);
        var (shot, struck) = ShootPiercing(shooter, target);
        // Still launched with nobody struck means that the shot was turned round and not merely
        // stopped.
        Assert.That((shot.IsLaunched, struck.Count), Is.EqualTo((true, 0)));
    }

    [Test]
    public void A_piercing_bullet_spares_the_shooters_mate_in_the_same_place_as_the_target()
    {
        Begin("0-1-crew_rifleman-0,0-2-crew_deckhand-0", "0-1-crew_rifleman-0");
        var (shooter, mate, target) = (Mine.Crew[0].CrewNode, Mine.Crew[1].CrewNode, Theirs.Crew[0].CrewNode);
        // Puts the mate on the target's node, where the bullet would meet both.
        Rules.graph.TeleportCrewToNode(mate, target.CurrentNode);
        var (_, struck) = ShootPiercing(shooter, target);
        Assert.That(struck, Is.EqualTo(new[] { target }));
    }

    [Test]
    public void What_a_miss_flies_at_goes_back_to_the_pool_also_when_the_shot_is_shot_down()
    {
        var gun = (WeaponNode)Mine.Weapons[0].GraphNode;
        // Sends the event directly instead of waiting for the gun to fire. The attack is a miss
        // and has no target node, so the shot gets a false target from FalseTargetHolder.
        BattleEventManager.SendEvent(BattleEvents.WeaponFired,
            new CannonAttack { weaponNode = gun, owner = gun, weaponShip = Mine, targetShip = Theirs, graph = Rules.graph, isMiss = true });
        // Single also checks that the event produced exactly one shot.
        gun.weapon.activeProjectiles.Single().ForceFinish();
        Assert.That(BattleLogic.Instance.FalseTargetHolder.Children.ToArray(), Has.None.Matches<SceneObject>(target => target.Active));
    }
}
