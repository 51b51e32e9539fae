/*
 * Tests the captain during a battle: the orders in his speech bubble, their effect on the ship and
 * the camera, and his figure on deck. Short duels come from Begin, whole battles from
 * BattleRunner, and the figure is watched in an Arena. BattleUI, CameraManager and Rules are
 * reached statically, so a test that runs its own BattleRunner first ends the battle that is
 * already there.
 */
namespace Brinewake.Game.Tests.Captains;

public class HelmTests : BattleTest
{
    const string Boarders = "0-1-crew_deckhand-0,0-2-crew_deckhand-0,1-2-crew_deckhand-0";
    const string CloseIn = "battle_captain_near_distance_command", KeepDistance = "battle_captain_far_distance_command";

    /// <summary>
    /// The key of the text is compared, so the result does not depend on the language.
    /// </summary>
    static string? Order => BattleUI.Instance.playerCaptainSpeechBubble.text.Key;

    [Test]
    public void The_captain_orders_what_his_ship_does()
    {
        Begin(Boarders, Gunners);
        Assert.That(Order, Is.EqualTo(CloseIn));
        Begin(Gunners, Boarders);
        Assert.That(Order, Is.EqualTo(KeepDistance));
        // The loss of a gun changes what is best for the ship, but the order may follow only after
        // a delay, at most 3 seconds here.
        Hit(Mine.Weapons[0], 1e6f);
        Step();
        Assert.That(Order, Is.EqualTo(KeepDistance), "he waits for a moment, since the next hit may change his mind again");
        Advance(() => Order == CloseIn, 3);
    }

    /// <summary>The ship approaches alone there, so a heavy one once took two minutes.</summary>
    [Test]
    public void The_captain_has_a_fort_stormed_before_long()
    {
        End();
        using var battle = new BattleRunner("camp_1_2_1", "camp_1_3_0", 1);
        while (!battle.HasBegun) battle.World.Frame(World.StepSeconds);
        var hud = BattleUI.Instance;
        Assert.That((Order, hud.enemyWalls.Active, hud.enemyHull.Active), Is.EqualTo(("battle_captain_fort_command", true, false)));
        // At most 60 seconds in steps of half a second. The loop also ends when the time is up, so
        // the check below asks again whether the fort was reached.
        for (var passed = 0f; passed < 60 && !battle.IsOver && !Rules.boardingStarted; passed += 0.5f) battle.World.Frame(0.5f);
        Assert.That(battle.IsOver || Rules.boardingStarted);
    }

    [Test]
    public void The_first_boarders_are_met_with_a_call_before_the_hulls_touch()
    {
        End();
        using var battle = new BattleRunner("ramp_9", "SkirmishEnemy9", 1);
        CrewNode? first = null;
        while (first == null)
        {
            battle.World.Frame(World.StepSeconds);
            // The crew is looked up only once the battle has begun. The loop ends with the first
            // sailor aboard the other ship.
            first = battle.HasBegun ? Rules.graph.crewNodes.Find(sailor => sailor.IsAboardEnemy) : null;
        }
        var (hud, size) = (BattleUI.Instance, CameraManager.Instance.cam.ViewHeight);
        // The captain who is being boarded gives the call, so a boarder of the player makes the
        // enemy speak.
        var bubble = first!.isPlayer ? hud.enemyCaptainSpeechBubble : hud.playerCaptainSpeechBubble;
        Assert.That(((string?)bubble.text.Key, bubble.Object.InUse), Is.EqualTo(("battle_captain_boarding_command", true)));
        for (var step = 0; step < 100; step++) battle.World.Frame(World.StepSeconds);
        Assert.That(CameraManager.Instance.cam.ViewHeight, Is.LessThan(0.95f * size), "The camera comes closer, although both ships stay in the picture.");
        // Rules.boardingStarted stays false throughout: a few sailors crossing over are enough for
        // the call and the closer view.
        Assert.That(Rules.boardingStarted, Is.False);
    }

    [TestCase(-50), TestCase(50)]
    public void A_captain_outside_the_picture_is_still_heard(float aside)
    {
        Begin(Boarders, Gunners);
        var bubble = BattleUI.Instance.playerCaptainSpeechBubble;
        bubble.offset = new(aside, 1.9f, 0);
        Step();
        var (seen, screen) = (bubble.Rect.Corners, bubble.Object.Parent!.Rect!.Corners);
        // Each expected edge is the bubble's own, limited to the screen. With a screen from 0 to
        // 100, a bubble beginning at -3 is expected at 0 and fails.
        Assert.That((seen.BottomLeft.X, seen.TopRight.X), Is.EqualTo((Math.Max(seen.BottomLeft.X, screen.BottomLeft.X),
            Math.Min(seen.TopRight.X, screen.TopRight.X))));
    }

    [Test]
    public void An_order_raises_the_arm_and_returns_it_without_a_jerk()
    {
        using var arena = new Arena();
        arena.Start();
        var arm = arena.Ship.shipObject!.Captain!.Object.Find<SceneObject>("armRight")!;
        var (before, last, highest, fastest) = (arm.Rotation, arm.Rotation, 0f, 0f);
        for (var passed = 0f; passed < 2; passed += World.StepSeconds)
        {
            // The right side is evaluated before anything is assigned, so the step is still
            // measured from the previous rotation. One value holds the widest angle from the
            // start, the other the largest change in a single step.
            arena.Pass(World.StepSeconds);
            (highest, fastest, last) = (MathF.Max(highest, Degrees(before, arm.Rotation)), MathF.Max(fastest, Degrees(last, arm.Rotation)), arm.Rotation);
        }
        Assert.That(highest, Is.GreaterThan(70));
        Assert.That(fastest, Is.LessThan(40), "degrees a step");

        // The angle between two rotations is twice the arc cosine of their dot product: 0.7071
        // gives 90 degrees. Abs is needed because a quaternion and its negative are the same
        // rotation, and Min because rounding above 1 would give NaN.
        static float Degrees(Quaternion one, Quaternion other) => 360 / MathF.PI * MathF.Acos(MathF.Min(1, MathF.Abs(Quaternion.Dot(one, other))));
    }

    [Test]
    public void The_captain_stands_on_deck_once_and_takes_the_wheel_when_his_ship_sinks()
    {
        using var arena = new Arena("captain_quill");
        arena.Start();
        // While the ship is afloat a default figure stands there, although the arena was given
        // quill. He appears only when she sinks.
        Assert.That(arena.Ship.shipObject!.Captain!.TemplateId, Is.EqualTo("default"));
        DamageManager.PerformeAttack(new ShipFixedDamageAttack { damage = 100_000, damageType = DamageType.Cannonball, targetShip = arena.Ship });
        arena.Pass(1);
        Assert.That(arena.Ship.shipObject.Captain!.TemplateId, Is.EqualTo("quill"));
        // One of the crew does not swim, since the captain stays at the wheel.
        Assert.That(arena.World.Root.FindAll<SailorSwimming>().Count(), Is.EqualTo(arena.Ship.Crew.Count - 1));
    }
}
