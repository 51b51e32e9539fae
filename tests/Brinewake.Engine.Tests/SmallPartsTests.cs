/*
 * Tests small parts of the engine: preferences, sounds, trails, tweens, curves, the follower, box
 * overlap, effects and the highlight. Where time matters, a test moves it by hand, through
 * Game.Frames, Game.Seconds or a step length passed in, so results follow simulated time. Panel
 * gives the tween tests a component on which they can start tweens from outside.
 */
namespace Brinewake.Engine.Tests;

public class SmallPartsTests : WithGame
{
    [Test]
    public void Preferences_outlive_the_game_and_a_damaged_file()
    {
        var path = Path.Combine(Folder, "settings.json");
        var first = new Preferences(path, Game.World.Log);
        first.Set("volume", 7);
        first.Set("name", "Ann");
        first.Save();
        first.Set("volume", 8);
        first.Delete("name");
        // This second save must leave the state of the first as a backup; the check after the
        // damage reads "Ann" from it, though the name is deleted here.
        first.Save();
        var second = new Preferences(path, Game.World.Log);
        Assert.That((second.Number("volume"), second.Has("name"), second.Number("missing", 3)), Is.EqualTo((8, false, 3)));

        // Cuts the JSON off in the middle of a value, so that the file cannot be parsed.
        File.WriteAllText(path, "{ \"volume\": ");
        var warnings = 0;
        // Stays subscribed to the end, so the later total of 2 includes the warning about the
        // damaged file.
        Game.World.Log.Written += (kind, _) => warnings += kind == LogKind.Warning ? 1 : 0;
        Assert.That(new Preferences(path, Game.World.Log).Text("name"), Is.EqualTo("Ann"), "the copy before the last");
        Assert.That(warnings, Is.EqualTo(1));

        // Here path is a file, so no folder can be made at that place. Save must not throw, and
        // the value must stay readable in memory.
        var homeless = new Preferences(Path.Combine(path, "no folder can be made below a file"), Game.World.Log);
        homeless.Set("volume", 5);
        Assert.That(homeless.Save, Throws.Nothing);
        Assert.That((homeless.Number("volume"), warnings), Is.EqualTo((5, 2)));

        // A folder now occupies this name, so no file can be written under it.
        Directory.CreateDirectory(path + ".new");
        second.Set("volume", 9);
        Assert.That(second.Save, Throws.Nothing, "where nobody may write");
    }

    [Test]
    public void What_nobody_has_saved_is_kept_when_the_game_ends()
    {
        var path = Path.Combine(Folder, "kept.json");
        // Save is not called; disposing the world at the end of the using must write the value.
        using (var world = new World(seed: 1)) (world.Preferences = new(path, world.Log)).Set("seen", 1);
        Assert.That(new Preferences(path, Game.World.Log).Number("seen"), Is.EqualTo(1));
    }

    [Test]
    public void A_click_is_heard_after_a_slow_frame()
    {
        var sounds = Game.World.Sounds;
        // The click lasts 0.08 s and a frame 0.25 s. If the first frame counted in full against
        // the sound, it would be over before anyone heard it, so it must outlast that frame and
        // end in the next.
        sounds.Known = new Dictionary<string, SoundInfo> { ["click"] = new(0.08f) };
        Game.World.Ui.Back += () => sounds.Play("click");
        Game.World.Ui.Type(Key.Escape);
        Game.Frames(1, 0.25f);
        Assert.That(sounds.Playing, Has.Count.EqualTo(1));
        Game.Frames(1, 0.25f);
        Assert.That(sounds.Playing, Is.Empty);
    }

    [Test]
    public void A_trail_does_not_grow_in_a_pause()
    {
        var trail = new SceneObject(Game.World, "shot", Game.World.Root).Add<Trail>();
        Game.Frames(3);
        // Taken after running frames, so that the 20 paused ones have something to be compared
        // with.
        var before = trail.Places.Count;
        Game.World.TimeScale = 0;
        Game.Frames(20);
        Assert.That(trail.Places, Has.Count.EqualTo(before));
    }

    sealed class Panel : Component
    {
        /// <summary>
        /// Makes the inherited Tween callable from the tests, which are not components themselves.
        /// </summary>
        public new Tween Tween(float from, float to, float seconds, Action<float> set) => base.Tween(from, to, seconds, set);
    }

    [Test]
    public void Who_wants_calm_sees_fades_but_no_movement()
    {
        var (alpha, height, ended) = (0f, 0f, false);
        Game.World.Display.ReducedMotion = true;
        var panel = new SceneObject(Game.World, "panel", Game.World.Root).Add<Panel>();
        panel.Tween(0, 1, 1, value => alpha = value);
        // Marked as Sparing, this tween must jump to its end once its delay is over when reduced
        // motion is on; the plain one above runs as usual.
        panel.Tween(0, 1, 1, value => height = value).Delay(0.2f).Sparing().Then(() => ended = true);
        Game.Seconds(0.1);
        Assert.That((alpha, height), Is.EqualTo((0.1f, 0f)).Within(0.02f));
        Game.Seconds(0.2);
        // After 0.3 s the fade stands at 0.3. The height would be near 0.1 if it ran normally, but
        // is already 1 and has ended.
        Assert.That((alpha, height, ended), Is.EqualTo((0.3f, 1f, true)).Within(0.02f));
    }

    [Test]
    public void A_tween_ends_only_once_and_never_after_it_was_stopped()
    {
        var ends = 0;
        var panel = new SceneObject(Game.World, "panel", Game.World.Root).Add<Panel>();
        // Both count into the same variable, so the final 1 proves that only played has ended, and
        // only once.
        var (played, stopped) = (Start(), Start());
        stopped.Stop();
        Game.Seconds(2);
        // It has already ended by itself in the 2 s, so this must not call Then again.
        played.Complete();
        stopped.Complete();
        Assert.That(ends, Is.EqualTo(1));

        Tween Start() => panel.Tween(0, 1, 1, _ => { }).Then(() => ends++);
    }

    [Test]
    public void Sounds_end_by_their_length_also_in_a_pause()
    {
        Game.World.Sounds.Known = new Dictionary<string, SoundInfo> { ["shot"] = new(0.5f), ["waves"] = new(2, Loop: true) };
        Game.World.TimeScale = 0;
        var ship = new SceneObject(Game.World, "ship", Game.World.Root);
        // The same sound plays twice, so that one can end while the other is paused.
        var (shot, waves, held) = (Game.World.Sounds.Play("shot")!, Game.World.Sounds.Play("waves", on: ship)!, Game.World.Sounds.Play("shot")!);
        held.Pause();
        Assert.That(Game.World.Sounds.Play("nothing"), Is.Null);
        Game.Seconds(0.6);
        // World time stands still, yet the 0.5 s shot is over after 0.6 s. The loop goes on and
        // the paused sound has not advanced.
        Assert.That((shot.Ended, waves.Ended, held.Ended), Is.EqualTo((true, false, false)));
        Game.Seconds(3);
        waves.Stop(fadeSeconds: 1);
        Game.Seconds(0.5);
        Assert.That(waves.Fade, Is.EqualTo(0.5f).Within(0.05f));
        // Only half of the fade has passed; the waves must go now because they were played on the
        // ship.
        ship.Destroy();
        Game.Frames(1);
        Assert.That(Game.World.Sounds.Playing, Is.EqualTo(new[] { held }));
    }

    /// <summary>
    /// At 0.25 the value is halfway from 2 to 4, at 0.75 halfway from 4 to 0. Outside the points
    /// the nearest end value holds.
    /// </summary>
    [TestCase(-1, 2), TestCase(0.25f, 3), TestCase(0.5f, 4), TestCase(0.75f, 2), TestCase(9, 0)]
    public void Curves_are_straight_between_their_points(float x, float y) =>
        Assert.That(Curve.Parse("0 2, 0.5 4, 1 0", null).At(x), Is.EqualTo(y).Within(1e-5));

    /// <summary>
    /// The points at 0.5 and 1 share the value 4, so 0.8 must give 4 too; a curve that swings past
    /// its points would fail there.
    /// </summary>
    [TestCase(-1, 2), TestCase(0.5f, 4), TestCase(0.8f, 4), TestCase(1, 4), TestCase(9, 0)]
    public void Smooth_curves_meet_their_points_and_keep_their_rests(float x, float y) =>
        Assert.That(Curve.Parse("0 2, 0.5 4, 1 4, 2 0", null).Smooth(x), Is.EqualTo(y).Within(1e-5));

    [Test]
    public void A_follower_arrives_without_overshooting()
    {
        var follower = new Follower();
        var most = 0f;
        // 200 steps of 0.02 s make 4 s, ample for a smoothing of 0.3 s. The largest X is kept
        // because the final place alone would not show an overshoot.
        for (var i = 0; i < 200; i++) most = Math.Max(most, follower.Follow(new(10, 0, 0), 0.3f, 0.02f).X);
        Assert.That(follower.At.X, Is.EqualTo(10).Within(0.01));
        Assert.That(most, Is.LessThan(10.01f));
        follower = new Follower();
        // At most 4 units a second for 0.5 s allows 2 units, however far the target is.
        follower.Follow(new(1000, 0, 0), 0.3f, 0.5f, fastest: 4);
        Assert.That(follower.At.X, Is.LessThanOrEqualTo(2.01f));
    }

    /// <summary>
    /// Unturned, the half widths 2 and 1 meet at a distance of 3. A turn of 45 degrees widens the
    /// second box to about 1.41 each way, so the limit moves to about 3.41, between 3.2 and 3.6.
    /// </summary>
    [TestCase(0, 2.5f, true), TestCase(0, 3.2f, false), TestCase(45, 3.2f, true), TestCase(45, 3.6f, false)]
    public void Turned_boxes_overlap(float turn, float distance, bool overlap)
    {
        var boxes = new[]
        {
            0f,
            distance,
        }.Select(x => new SceneObject(Game.World, "box", Game.World.Root) { Position = new(x, 0, 0) }.Add<BoxVolume>()).ToArray();
        (boxes[0].Size, boxes[1].Size) = (new(4, 2, 2), new(2, 2, 2));
        boxes[1].Object.Angles = new(0, turn, 0);
        Assert.That(boxes[0].Overlaps(boxes[1]), Is.EqualTo(overlap));
        // Asked the other way round as well, since the answer must not depend on who asks.
        Assert.That(boxes[1].Overlaps(boxes[0]), Is.EqualTo(overlap));
    }

    [Test]
    public void An_effect_on_the_step_clock_ends_on_its_step()
    {
        var effect = new SceneObject(Game.World, "smoke", Game.World.Root).Add<Effect>();
        (effect.Clock, effect.Length) = (Clock.Step, 0.1f);
        var ended = 0L;
        effect.Ended += () => ended = Game.World.StepCount;
        // The frames add up to about 0.139 s, enough for the 0.1 s effect, which takes 5 steps of
        // 0.02 s. The short frames do not line up with the steps, so an end counted in frames
        // could miss the step.
        Game.Frames(20, 1 / 144f);
        Assert.That(ended, Is.EqualTo(5));
    }

    [Test]
    public void The_pointer_passes_through_the_holes_of_a_highlight()
    {
        var button = new SceneObject(Game.World, "wanted", Game.Screen).AddRect();
        (button.Width, button.Height, button.Place) = (100, 100, Place.Parse("center", null));
        button.Object.Add<Button>();
        var cover = new SceneObject(Game.World, "layer", Game.Screen);
        // Lets the cover take the pointer, so that the first click cannot reach the button.
        cover.AddRect().Catch = true;
        var layer = cover.Add<Highlight>();
        Assert.Throws<InvalidOperationException>(() => Game.Click("wanted"));
        layer.Targets.Add(button);
        Game.Click("wanted");
        // This point lies outside the button, so the cover must still catch it.
        Assert.That(Game.World.Ui.Hit(new(10, 10)), Is.EqualTo(layer.Object));
    }
}
