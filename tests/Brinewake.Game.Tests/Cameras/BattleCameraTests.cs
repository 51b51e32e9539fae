namespace Brinewake.Game.Tests.Cameras;

public class BattleCameraTests
{
    const float FrameSeconds = 1 / 60f;

    BattleRunner battle = null!;
    readonly Dictionary<BattleEvents, double> times = [];

    void Open(string player, string enemy)
    {
        battle = new(player, enemy, seed: 1);
        battle.World.Ui.Screen = new(1280, 720);
        times.Clear();
        GlobalEventManager.Subscribe(GlobalEvents.BattleStarted, () =>
        {
            foreach (var subject in new[] { BattleEvents.BattleStarted, BattleEvents.BoardingStarted, BattleEvents.BattleEnded })
                BattleEventManager.Subscribe(subject, _ => times[subject] = battle.World.Time);
        });
    }

    [TearDown]
    public void Close() => battle.Dispose();

    static Camera Camera => CameraManager.Instance.cam;
    static Vector2 Seen(Vector3 point) => Camera.ToScreen(point) is var at ? new(at.X, at.Y) : default;

    /// <summary>Passes frames until some time after an event.</summary>
    void PassUntil(BattleEvents subject, double seconds, Action? look = null)
    {
        while (!times.TryGetValue(subject, out var at) || battle.World.Time < at + seconds)
        {
            battle.World.Frame(FrameSeconds);
            look?.Invoke();
        }
    }

    [TestCase("ramp_5", "SkirmishEnemy5", Description = "sloops"), TestCase("camp_3_1_0", "camp_3_1_0", Description = "galleons")]
    public void Sailors_who_fight_are_large_and_in_the_picture(string player, string enemy)
    {
        Open(player, enemy);
        PassUntil(BattleEvents.BoardingStarted, 6);
        var fighters = BattleLogic.Instance.Ships.SelectMany(ship => ship.Crew).Where(sailor => sailor.State == CrewState.AttackMelee).ToArray();
        var places = Array.ConvertAll(fighters, sailor => Seen(sailor.Model!.Object.WorldPosition));
        var heights = Array.ConvertAll(fighters, sailor => Seen(Vector3.Transform(0.9f * Vector3.UnitY, sailor.Model!.Object.ToWorld)).Y)
            .Zip(places, (head, feet) => head - feet.Y);
        Assert.That(heights, Is.Not.Empty.And.All.GreaterThan(70));
        Assert.That(places.Count(place => place is { X: > 0 and < 1280, Y: > 0 and < 720 }), Is.GreaterThan(fighters.Length * 0.8));
    }

    [TestCase("ramp_0", "SkirmishEnemy0"), TestCase("SkirmishEnemy0", "ramp_0")]
    public void The_end_shows_who_sinks_and_then_the_winners(string player, string enemy)
    {
        Open(player, enemy);
        PassUntil(BattleEvents.BattleEnded, 2.5);
        var (own, sunk) = (BattleLogic.Instance.MyShip, BattleLogic.Instance.Ships.Single(ship => ship.IsDestroyed));
        AssertCentral(sunk.shipObject!.Object);
        PassUntil(BattleEvents.BattleEnded, 4.8);
        AssertCentral(sunk == own ? sunk.shipObject!.Object : own.Crew.First(sailor => !sailor.IsDestroyed).Model!.Object);
    }

    /// <summary>A sinking ship is soon below the waves, so only the place counts, not the depth.</summary>
    static void AssertCentral(SceneObject thing) =>
        Assert.That(Vector2.Distance(Seen(thing.WorldPosition with { Y = 1.5f }), new(640, 360)), Is.LessThan(150));

    [Test]
    public void The_picture_never_jumps()
    {
        Open("ramp_5", "SkirmishEnemy5");
        PassUntil(BattleEvents.BattleStarted, 0);
        var (last, farthest) = (Middle(), 0f);
        PassUntil(BattleEvents.BattleEnded, 4, () =>
        {
            farthest = MathF.Max(farthest, Vector2.Distance(last, Middle()));
            last = Middle();
        });
        Assert.That(farthest, Is.LessThan(8), "pixels a frame");

        static Vector2 Middle() => Seen(BattleLogic.Instance.movementController.Object.WorldPosition);
    }

    [Test]
    public void With_reduced_motion_the_camera_keeps_showing_both_ships()
    {
        Open("ramp_5", "SkirmishEnemy5");
        battle.World.Display.ReducedMotion = true;
        PassUntil(BattleEvents.BattleStarted, 0);
        var camera = BattleLogic.Instance.movementController.CameraContainer;
        var usual = (camera.Position, camera.Rotation);
        PassUntil(BattleEvents.BoardingStarted, 6);
        Assert.That((camera.Position, camera.Rotation), Is.EqualTo(usual));
        Assert.That(Camera.ViewHeight / 2, Is.EqualTo(BattleLogic.Instance.MyShip.shipObject!.boardingSize).Within(0.1f));
    }
}
