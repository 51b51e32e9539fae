/*
 * Checks that objects moved in fixed steps are seen in smooth motion at other frame rates, while
 * the world itself keeps its exact positions. After each step of the world, the Stepped event lets
 * Smoothing note where things are; PlaceOf then gives the place to draw, relative to the parent.
 * The handler must be attached before the first frame, or Smoothing has no steps to go by.
 */
using Brinewake.Desktop.Drawing;

namespace Brinewake.Desktop.Tests;

public class SmoothingTests
{
    Headless game = null!;
    Smoothing smoothing = null!;
    SceneObject ball = null!;

    [SetUp]
    public void Begin()
    {
        game = new Headless(Content.Empty);
        smoothing = new Smoothing();
        game.World.Stepped += () => smoothing.Note(game.World);
        ball = new SceneObject(game.World, "ball", game.World.Root);
    }
    [TearDown] public void End() => game.Dispose();

    [TestCase(1 / 144f), TestCase(1 / 60f), TestCase(1 / 33f)]
    public void What_steps_move_is_seen_in_even_motion(float frame)
    {
        ball.Add<Roller>();
        var seen = new List<float>();
        for (var i = 0; i < 80; i++)
        {
            game.Frames(1, frame);
            // The first 11 frames are left out, so that the motion has settled.
            if (i > 10) seen.Add(smoothing.PlaceOf(ball).Translation.X);
        }
        // Each frame must show the same pace of 3 units a second, for example 0.05 units at 60
        // frames a second, whether or not a step fell into it.
        var paces = seen.Zip(seen.Skip(1), (from, to) => (to - from) / frame);
        Assert.That(paces, Is.All.EqualTo(Roller.Speed).Within(0.01f));
    }

    [Test]
    public void What_frames_move_is_seen_where_it_is()
    {
        game.Frames(5);
        ball.Position = new(0.5f, 0, 0);
        Assert.That(smoothing.PlaceOf(ball).Translation.X, Is.EqualTo(0.5f));
    }

    [Test]
    public void Only_the_picture_shows_a_lean()
    {
        var mast = new SceneObject(game.World, "mast", ball) { Position = Vector3.UnitY };
        ball.Lean = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 2);
        // Places are relative to the parent, so the child's is multiplied by the parent's. A
        // quarter turn about Z takes the mast from (0, 1, 0) to (-1, 0, 0), while its position in
        // the world ignores the lean.
        var seen = smoothing.PlaceOf(mast) * smoothing.PlaceOf(ball);
        Assert.That(seen.Translation.X, Is.EqualTo(-1).Within(0.001f));
        Assert.That(mast.WorldPosition, Is.EqualTo(Vector3.UnitY));
    }

    [Test]
    public void A_jump_is_not_drawn_as_a_flight()
    {
        ball.Add<Roller>();
        game.Frames(10, 0.02f);
        ball.Position = new(50, 0, 0);
        game.Frames(1, 0.03f);
        // Blending the old place, about 0.6, with the new one would give something below 50.
        Assert.That(smoothing.PlaceOf(ball).Translation.X, Is.GreaterThanOrEqualTo(50));
    }

    [Test]
    public void What_changes_its_parent_stays_where_it_is()
    {
        var deck = new SceneObject(game.World, "deck", game.World.Root) { Position = new(1, 0, 0) };
        game.Frames(10, 0.02f);
        ball.MoveTo(deck, keepPlace: true);
        game.Frames(1, 0.03f);
        // The ball's own X changes from 0 to -1 as the deck lies at 1. Blending these two would
        // shift the ball by up to one unit for a moment.
        Assert.That(deck.Position.X + smoothing.PlaceOf(ball).Translation.X, Is.Zero.Within(0.01f));
    }

    sealed class Roller : Component
    {
        public const float Speed = 3;
        protected override void OnStep(float seconds) => Object.Position += new Vector3(Speed * seconds, 0, 0);
    }
}
