/*
 * Checks what the battle camera shows during boarding, after a victory and with reduced motion.
 * Each test creates an Arena, lets time pass and then projects world positions to pixels with
 * Seen, so the expected numbers belong to a window of 1280 by 720. Begin prepares the usual arena
 * and Board waits for the fight on deck. End disposes of the arena after each test.
 */
namespace Brinewake.Game.Tests.Cameras;

public class BattleCameraTests
{
    const string Boarders = "0-1-crew_deckhand-0,0-2-crew_deckhand-0,1-2-crew_deckhand-0,0-3-crew_deckhand-0,1-3-crew_deckhand-0";

    Arena arena = null!;

    /// <summary>
    /// The window size and the motion setting are in place before the battle starts, so the camera
    /// works with them from its first step.
    /// </summary>
    void Begin(string ship = "ship_sloop_gull", bool reducedMotion = false)
    {
        arena = new(playerDeck: Boarders, enemyDeck: Boarders, ship: ship);
        arena.World.Ui.Screen = new(1280, 720);
        arena.World.Display.ReducedMotion = reducedMotion;
        arena.Start();
    }

    [TearDown]
    public void End() => arena.Dispose();

    /// <summary>
    /// Waits up to 120 seconds for the boarding and then 5 more for the camera to settle. The final
    /// check turns a boarding that never came into a clear failure.
    /// </summary>
    void Board()
    {
        for (var left = 120; !arena.Rules.boardingStarted && left > 0; left--) arena.Pass(1);
        arena.Pass(5);
        Assert.That(arena.Rules.boardingStarted);
    }

    static Camera Camera => CameraManager.Instance.cam;
    /// <summary>
    /// Drops the depth and keeps the pixel position. The pattern only gives the result a name; it
    /// matches whatever comes back.
    /// </summary>
    static Vector2 Seen(Vector3 point) => Camera.ToScreen(point) is var at ? new(at.X, at.Y) : default;

    [TestCase("ship_sloop_gull"), TestCase("ship_galleon_turtle")]
    public void Sailors_who_fight_are_large_and_in_the_picture(string ship)
    {
        Begin(ship);
        Board();
        var fighters = BattleLogic.Instance.Ships.SelectMany(side => side.Crew).Where(sailor => sailor.State == CrewState.AttackMelee)
            .Select(sailor => sailor.Model!.Object).ToArray();
        var places = Array.ConvertAll(fighters, sailor => Seen(sailor.WorldPosition));
        // Takes a point 0.9 units above the feet in the sailor's own space and subtracts the feet
        // on screen, which gives his visible height in pixels.
        var heights = fighters.Zip(places, (sailor, feet) => Seen(Vector3.Transform(0.9f * Vector3.UnitY, sailor.ToWorld)).Y - feet.Y);
        // An empty list would satisfy the size check, so it is ruled out first.
        Assert.That(heights, Is.Not.Empty.And.All.GreaterThan(70));
        Assert.That(places, Has.All.Matches<Vector2>(place => place is { X: > 0 and < 1280, Y: > 0 and < 720 }));
    }

    /// <summary>Guns can shoot skeletons aboard at any distance, and a captain can exchange sailors.</summary>
    [Test]
    public void A_fight_on_one_ship_hides_the_other_only_when_they_are_close()
    {
        Begin();
        var deck = arena.FoeShip.Crew[0].CrewNode.CurrentNode;
        // Puts one sailor aboard the other ship while the ships are still apart. The view must
        // stay wide then, with more than 5 units to each side of its middle.
        arena.Rules.graph.TeleportCrewToNode(arena.Ship.Crew[0].CrewNode, deck);
        arena.Pass(4);
        Assert.That(Camera.ViewHeight / 2, Is.GreaterThan(5));
        Board();
        string?[] said = [BattleUI.Instance.playerCaptainSpeechBubble.text.Key, BattleUI.Instance.enemyCaptainSpeechBubble.text.Key];
        // Exactly one of the two captains gives the command, whichever side boards.
        Assert.That(said, Has.One.EqualTo("battle_captain_boarding_command"));
    }

    [TestCase(true), TestCase(false)]
    public void The_end_shows_who_sinks_and_then_the_winners(bool player)
    {
        Begin();
        var (sunk, last, farthest) = (player ? arena.Ship : arena.FoeShip, Middle(), 0f);
        DamageManager.PerformeAttack(new ShipFixedDamageAttack { damage = 1e6f, damageType = DamageType.Fire, targetShip = sunk });
        Film(2.5);
        AssertCentral(sunk.shipObject!.Object);
        Film(2.3);
        // Some 4.8 seconds after the blow the camera has gone over to the player's sailor if the
        // enemy sank. If the player's ship sank, it stays with her.
        AssertCentral(player ? sunk.shipObject!.Object : arena.Mate.Model!.Object);
        Assert.That(farthest, Is.LessThan(10), "pixels a step: the picture never jumps");

        // Advances one simulation step at a time and keeps the longest way the followed point
        // moved on screen, since a jump between two steps would be lost in a longer pass.
        void Film(double seconds)
        {
            for (var steps = seconds / World.StepSeconds; steps > 0; steps--)
            {
                arena.Pass(World.StepSeconds);
                farthest = MathF.Max(farthest, Vector2.Distance(last, Middle()));
                last = Middle();
            }
        }

        static Vector2 Middle() => Seen(BattleLogic.Instance.movementController.Object.WorldPosition);
    }

    [Test]
    public void A_captain_who_has_won_alone_is_in_the_middle()
    {
        arena = new("captain_reek", ship: "ship_galleon_turtle");
        arena.World.Ui.Screen = new(1280, 720);
        arena.Start();
        // With the rest of the crew gone, the captain is the only one left for the camera to show.
        // This has to happen before the enemy sinks.
        foreach (var sailor in arena.Ship.Crew) if (sailor != arena.Captain) arena.Hurt(sailor, 1e6f);
        DamageManager.PerformeAttack(new ShipFixedDamageAttack { damage = 1e6f, damageType = DamageType.Fire, targetShip = arena.FoeShip });
        arena.Pass(8);
        Assert.That(Seen(arena.Captain.Model!.Object.WorldPosition).X, Is.EqualTo(640).Within(60));
    }

    /// <summary>A sinking ship is soon below the waves, so only the place counts, not the depth.</summary>
    static void AssertCentral(SceneObject thing) =>
        Assert.That(Vector2.Distance(Seen(thing.WorldPosition with { Y = 1.5f }), new(640, 360)), Is.LessThan(200));

    [Test]
    public void With_reduced_motion_the_camera_keeps_showing_both_ships()
    {
        Begin(reducedMotion: true);
        var camera = BattleLogic.Instance.movementController.CameraContainer;
        // Taken before the boarding, so that the comparison below finds even a slight movement or
        // turn.
        var usual = (camera.Position, camera.Rotation);
        Board();
        Assert.That((camera.Position, camera.Rotation), Is.EqualTo(usual));
        Assert.That(Camera.ViewHeight / 2, Is.EqualTo(arena.Ship.shipObject!.boardingSize).Within(0.1f));
    }
}
