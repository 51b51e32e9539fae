/*
 * Checks how ships in battle float, heel, sink and carry their sailors, guns, hooks and holes. The
 * tests work on the pair Mine and Theirs, call Begin first where they need a certain crew, and let
 * time pass with Step for a fixed number of steps or Advance until a condition holds. Damage goes
 * through DamageManager or the ship's own setters, and the result is read from the scene objects.
 * The last two tests build their own Arena instead and move it on with Pass.
 */
namespace Brinewake.Game.Tests.Ships;

public class ShipModelTests : BattleTest
{
    [Test]
    public void Ships_float_upright_and_keep_their_heading()
    {
        for (var second = 0; second < 15; second++)
        {
            Step(50);
            foreach (var ship in new[] { Mine.shipObject!.Object, Theirs.shipObject!.Object })
            {
                Assert.That(ship.WorldPosition.Y, Is.InRange(-0.8f, 0.8f));
                // A tilt of about 11 degrees is allowed, since the cosine of 11.5 degrees is 0.98.
                Assert.That(ship.Up.Y, Is.GreaterThan(0.98f));
                // Measured in the parent's space: a point one unit ahead of the ship must have the
                // same X as the ship itself. With an unscaled parent, 0.01 allows a turn of about
                // half a degree.
                Assert.That(MathF.Abs(ship.Parent!.ToLocal(ship.WorldPosition + ship.Forward).X - ship.Position.X), Is.LessThan(0.01f));
            }
        }
    }

    [Test]
    public void A_damaged_hull_lies_deeper()
    {
        // The damaged height is measured first, because arguments are evaluated from left to
        // right. The average for the sound hull therefore includes the steps in which it rises
        // again.
        Assert.That(HeightOver(0), Is.LessThan(HeightOver(1) - 0.4f));

        float HeightOver(float soundness)
        {
            // The mean of 500 steps evens out the waves, which a single reading would not.
            var sum = 0f;
            for (var i = 0; i < 500; i++)
            {
                Mine.shipObject!.ShipBuoyancyManager.ChangeSinkingValue(soundness);
                Step();
                sum += Mine.shipObject.Object.WorldPosition.Y;
            }
            return sum / 500;
        }
    }

    /// <summary>He must fall over the rail, not into the hull, and stay at the surface.</summary>
    [Test]
    public void Whoever_is_beaten_swims_beside_the_hull()
    {
        Begin("0-0-crew_deckhand-0," + Gunners, Gunners);
        Hit(Mine.Crew[0], 1000);
        Step(250);
        var place = World.Root.Find<SailorSwimming>()!.Object.Find<RigidBody>()!.Object.WorldPosition;
        Assert.That(place.Y, Is.EqualTo(0).Within(0.6));
        // The lower bound keeps him clear of the hull's collider, the upper one close beside it.
        Assert.That(Mine.shipObject!.Collider.Distance(place), Is.InRange(0.4, 2));
    }

    [Test]
    public void Crew_and_boarders_leave_the_deck_of_a_sunk_ship()
    {
        Begin(Gunners + ",0-3-crew_deckhand-0", Gunners + ",0-3-crew_deckhand-0");
        // Puts an enemy on the deck of Mine before it sinks, so that a boarder is among those who
        // must leave it.
        Rules.graph.TeleportCrewToNode(Theirs.Crew[0].CrewNode, Mine.Crew[0].CrewNode.CurrentNode);
        DamageManager.PerformeAttack(new ShipFixedDamageAttack { damage = 100_000, damageType = DamageType.Cannonball, targetShip = Mine });
        Step(250);
        // Only the enemy who stayed at home keeps his normal model. With two sailors a side, the
        // three swimmers are both of Mine and the boarder.
        Assert.That(Mine.Crew.Concat(Theirs.Crew).Where(sailor => sailor.Model!.NormalModel.Active), Is.EqualTo(new[] { Theirs.Crew[1] }));
        Assert.That(World.Root.FindAll<SailorSwimming>().Count(), Is.EqualTo(3));
    }

    [Test]
    public void Boarders_stand_upright_on_a_deck_that_lies_deeper()
    {
        Begin("0-1-crew_deckhand-0", "0-1-crew_deckhand-0");
        // The foe's hull is damaged before anybody crosses, so that the decks already differ in
        // height when the boarders arrive.
        Theirs.SetHealth(Theirs.TotalHp / 10);
        Theirs.shipObject!.SetDamagedEffects(0);
        var sailors = Mine.Crew.Concat(Theirs.Crew).ToArray();
        // Waits until somebody stands on a node of a ship other than the one his slot belongs to.
        Advance(() => Array.Exists(sailors, sailor => Rules.ShipAt(sailor.CrewNode.CurrentNode) != sailor.BaseSlot!.ship), 120);
        for (var i = 0; i < 50; i++)
        {
            Step();
            foreach (var model in sailors.Select(sailor => sailor.Model!.Object))
                Assert.That(Vector3.Dot(model.Up, model.Parent!.Up), Is.GreaterThan(0.999f));
        }
    }

    [Test]
    public void Nobody_hangs_between_the_ships_after_the_end()
    {
        // Somebody must be on his way, more than 1 from his node, or the check after the end would
        // prove nothing.
        Advance(() => Apart().Max() > 1, 120);
        BattleEventManager.SendEvent(BattleEvents.BattleEnded, true);
        // No step passes after the event, so its handlers must have put everybody in place before
        // SendEvent returns.
        Assert.That(Apart(), Has.All.LessThan(1));

        // The query is lazy and built anew by each call, so it measures the distances of that
        // moment.
        static IEnumerable<float> Apart() => Mine.Crew.Concat(Theirs.Crew).Select(sailor =>
            Vector3.Distance(sailor.Model!.Object.WorldPosition, sailor.CrewNode.CurrentNode.Position));
    }

    [Test]
    public void A_sinking_ship_does_not_drift_into_the_other()
    {
        Advance(() => ShipsMovementController.RangeProgress < 0.2f);
        DamageManager.PerformeAttack(new ShipFixedDamageAttack { damage = 100_000, damageType = DamageType.Cannonball, targetShip = Theirs });
        for (var second = 0; second < 8; second++)
        {
            Step(50);
            // Looked at after every 50 steps, eight times, because the ships could touch and part
            // again before the end.
            Assert.That(BoxColliderHelper.IntersectsOBB(Mine.shipObject!.Collider, Theirs.shipObject!.Collider), Is.False);
        }
    }

    /// <summary>Before a fort she lies still, without a wake.</summary>
    [TestCase(true), TestCase(false)]
    public void The_sea_foams_over_a_sinking_ship(bool sails)
    {
        Mine.shipObject!.SetMovementEffects(sails);
        DamageManager.PerformeAttack(new ShipFixedDamageAttack { damage = 100_000, damageType = DamageType.Cannonball, targetShip = Mine });
        Step(50);
        // The foam must run in both cases, so sinking has to start it even where the movement
        // effects were switched off beforehand.
        Assert.That(Mine.shipObject.moveFoam.Find<Effect>(), Is.Not.Null.And.Matches<Effect>(foam => foam is { Running: true, Playing: true }));
    }

    [Test]
    public void A_gun_whose_model_is_missing_gets_a_plain_one_and_fights()
    {
        TestTable.ReadAgain<WeaponTemplateList>();
        // Changed before Begin, so that the ships of the new battle are fitted out with the
        // unknown model name.
        WeaponTemplateList.Get("weapon_iron_cannon").model = "lost";
        Begin(Gunners, Gunners);
        var hits = Heard<ProjectileHitData>(BattleEvents.ProjectileHit);
        // This wait is the test's only check: the gun has to score a hit.
        Advance(() => hits.Count > 0);
    }

    [Test]
    public void A_mended_hole_leaves_no_breach_in_the_side()
    {
        var ship = Mine.shipObject!;
        var hole = ship.CreateShipHoleObject(ship.EquipmentGrid.GetCellTransform(new(1, 2)), ship.Object.WorldPosition);
        hole.OnRemainigDamageChanged(30);
        Assert.That(hole.breach.InUse, Is.True);
        hole.OnRemainigDamageChanged(0);
        // The breach gets one step to disappear after the remaining damage has reached 0.
        Step();
        Assert.That(hole.breach.Destroyed, Is.True);
    }

    [TestCase(0, 0), TestCase(2, 3), TestCase(1, 5)]
    public void The_rows_of_both_decks_count_from_the_rail_that_faces_the_other_ship(int row, int column)
    {
        var (left, right) =
            (Mine.shipObject!.EquipmentGrid.CalcCellPosition(new(row, column)), Theirs.shipObject!.EquipmentGrid.CalcCellPosition(new(row, column)));
        // The decks mirror each other across Z: a cell at X 1, Z 3 on one ship lies at X 1, Z -3
        // on the other. The values are compared without tolerance, and height is left out.
        Assert.That((left.X, left.Z), Is.EqualTo((right.X, -right.Z)));
    }

    /// <summary>
    /// The expected misses fit hits that are rounded down: 2 hooks at 0.9 make 1.8, so 1 hits and 1
    /// misses. Only a rate of 1 spares both.
    /// </summary>
    [TestCase(1f, 2, 0), TestCase(0.5f, 2, 1), TestCase(0.9f, 2, 1), TestCase(0f, 2, 2)]
    public void Some_hooks_miss(float successRate, int count, int misses)
    {
        var hooks = new SceneObject(World, "Hooks", Mine.shipObject!.Object).Add<BoardingHooks>();
        hooks.hooks = [.. Enumerable.Range(0, count).Select(_ => World.Templates.Copy<BoardingHookRope>("ships/common/grapple", hooks.Object))];
        hooks.Shoot(Theirs.shipObject!, successRate, new(false, nearestSide: true, randomPoint: false, onCollide: null));
        Step(100);
        // A hook that missed is known by its rope, which is no longer active after the 100 steps.
        Assert.That(hooks.hooks.Count(hook => !hook.rope.Object.Active), Is.EqualTo(misses));
    }

    /// <summary>An ending wind effect is stopped a second time when the battle or its first phase ends.</summary>
    [Test]
    public void A_ship_that_heels_to_a_captains_wind_comes_upright_again()
    {
        var hull = Mine.shipObject!.rotationObject;
        // Kept before the wind starts, as the position to which the hull must return.
        var upright = hull.Rotation;
        var wind = World.Templates.Copy<ShipSpeedEffect>("effects/fx_tailwind", Mine.shipObject.Object);
        wind.Init(Mine.shipObject, isEnemy: false);
        wind.Play();
        Advance(() => wind.state == ShipSpeedEffect.State.Started);
        // Stop is called in three situations: while the wind blows, 15 steps into its ending, and
        // once it has stopped. A repeated call must not leave the hull with a remaining lean.
        wind.Stop();
        Step(15);
        wind.Stop();
        Advance(() => wind.state == ShipSpeedEffect.State.Stopped);
        wind.Stop();
        Step(100);
        // A quaternion and its negative describe the same rotation, hence the absolute value. 1
        // means equal, and the tolerance allows about half a degree.
        Assert.That(MathF.Abs(Quaternion.Dot(hull.Rotation, upright)), Is.EqualTo(1).Within(1e-5));
    }

    [Test]
    public void Ships_that_roll_when_the_battle_ends_are_upright_again()
    {
        using var arena = new Arena();
        arena.Start();
        var hull = arena.Ship.shipObject!.rotationObject;
        // Passes single steps until the hull first leans, for at most 120 seconds. The 0.4 seconds
        // after that take it further into the roll, and the next check makes sure that it still
        // leans when the battle ends.
        for (var left = 120.0; hull.Lean.IsIdentity && left > 0; left -= World.StepSeconds) arena.Pass(World.StepSeconds);
        arena.Pass(0.4);
        Assert.That(hull.Lean.IsIdentity, Is.False);
        DamageManager.PerformeAttack(new ShipFixedDamageAttack { damage = 1e6f, damageType = DamageType.Fire, targetShip = arena.FoeShip });
        arena.Pass(1);
        Assert.That(hull.Lean.IsIdentity);
    }

    [TestCase(true), TestCase(false)]
    public void With_reduced_motion_a_ship_is_shown_without_the_waves(bool isReduced)
    {
        using var arena = new Arena();
        arena.World.Display.ReducedMotion = isReduced;
        arena.Start();
        // Both extremes start at 0, so the span always includes that level. A ship lying still at
        // 0.1 would give 0.1 and fail with reduced motion: she must be steady and also near 0.
        var (ship, lowest, highest) = (arena.Ship.shipObject!.Object, 0f, 0f);
        for (var passed = 0f; passed < 7; passed += World.StepSeconds)
        {
            arena.Pass(World.StepSeconds);
            (lowest, highest) = (MathF.Min(lowest, ship.WorldPosition.Y), MathF.Max(highest, ship.WorldPosition.Y));
        }
        Assert.That(highest - lowest, isReduced ? Is.LessThan(0.05f) : Is.GreaterThan(0.2f));
    }
}
