/*
 * Tests the object tree and what lives on it: hooks, routines, tweens, places, assets, volumes,
 * awaits and the separation of games. Diary serves as the probe: it notes its hooks under its
 * object's name, and its Do and Go start routines and tweens from outside. Thing creates a named
 * object, below the root unless a parent is given. Tests move the world on by frames or seconds
 * and then compare what was noted, so the order of their lines matters.
 */
namespace Brinewake.Engine.Tests;

public class TreeTests : WithGame
{
    sealed class Diary : Component
    {
        /// <summary>
        /// Kept per world, so that games on other threads do not write into each other's list.
        /// </summary>
        public static readonly PerWorld<List<string>> Lines = new();
        void Note(string what) => Lines.Value.Add($"{Object.Name} {what}");
        protected override void OnCreated() => Note("created");
        protected override void OnEnabled() => Note("enabled");
        protected override void OnStarted() => Note("started");
        protected override void OnStep(float s) => Note("step");
        protected override void OnFrame(float s) => Note("frame");
        protected override void OnLateFrame(float s) => Note("late");
        protected override void OnDisabled() => Note("disabled");
        protected override void OnDestroyed() => Note("destroyed");
        public Routine Do(IEnumerator<Wait> steps, Clock clock = Clock.Frame) => Run(steps, clock);
        public Tween Go(float from, float to, float seconds, Action<float> set) => Tween(from, to, seconds, set);
    }

    SceneObject Thing(string name, SceneObject? parent = null) => new(Game.World, name, parent ?? Game.World.Root);

    [Test]
    public void Hooks_come_in_order_and_destroyed_objects_are_gone()
    {
        var a = Thing("a");
        var diary = a.Add<Diary>();
        // One frame of 0.02 s holds exactly one step, so each hook is noted once.
        Game.Frames(1, 0.02f);
        a.Active = false;
        // Must add no line, since the object is inactive.
        Game.Frames(1, 0.02f);
        a.Active = true;
        // Destroyed while active, so "disabled" has to come before "destroyed". No frame ran since
        // it was enabled again, hence no further step or frame lines.
        a.Destroy();
        Assert.That(string.Join(",", Diary.Lines.Value), Is.EqualTo(
            "a created,a enabled,a started,a step,a frame,a late,a disabled,a enabled,a disabled,a destroyed"));
        Assert.That(diary.Exists(), Is.False);
    }

    [Test]
    public void What_a_routine_lets_appear_is_never_seen_in_its_final_state()
    {
        var (owner, alpha) = (Thing("a").Add<Diary>(), 1f);
        IEnumerator<Wait> Appear()
        {
            yield return Wait.Frame;
            owner.Go(0, 1, 1, value => alpha = value);
        }
        // After its wait the routine starts a fade from 0. The tween must set that start value
        // within the same frame, or alpha would be seen at 1 for a moment.
        owner.Do(Appear());
        Game.Frames(1);
        Assert.That(alpha, Is.Zero);
    }

    [Test]
    public void Routines_wait_and_end_with_their_owner()
    {
        var owner = Thing("a").Add<Diary>();
        var seen = new List<string>();
        IEnumerator<Wait> Inner() { yield return Wait.Seconds(0.1); seen.Add("inner"); }
        IEnumerator<Wait> Outer()
        {
            try
            {
                seen.Add("begin");
                yield return Wait.Frame;
                yield return Wait.FrameEnd;
                // Waits until the inner routine has ended, so "inner" is noted before the
                // condition below can let it pass.
                yield return owner.Do(Inner());
                // The test itself adds "go", after it has stopped the time.
                yield return Wait.Until(() => seen.Contains("go"));
                yield return Wait.RealSeconds(0.1);
                seen.Add("real");
                while (true) yield return Wait.Step;
            }
            finally { seen.Add("end"); }
        }
        var routine = owner.Do(Outer());
        // Do runs a routine up to its first yield at once, before any frame.
        Assert.That(seen, Is.EqualTo(new[] { "begin" }));
        Game.Seconds(0.2);
        // From here only waits that need no world time can end: the condition and the real
        // seconds. "real" in the list proves that they do.
        Game.World.TimeScale = 0;
        seen.Add("go");
        Game.Seconds(0.2);
        // The loop above has no end of its own. Disabling the owner must end the routine and still
        // run its finally block.
        owner.Object.Active = false;
        Assert.That(string.Join(",", seen), Is.EqualTo("begin,inner,go,real,end"));
        Assert.That(routine.Done);

        IEnumerator<Wait> EndsItself()
        {
            // The routine destroys its own owner while it runs. It may go on to its next yield but
            // must not resume there, so "never" is not noted while "tidy" is.
            try { yield return Wait.Frame; owner.Object.Destroy(); yield return Wait.Frame; seen.Add("never"); }
            finally { seen.Add("tidy"); }
        }
        owner.Object.Active = true;
        owner.Do(EndsItself());
        Game.Frames(3);
        Assert.That(seen[^1], Is.EqualTo("tidy"));
    }

    [Test]
    public void Tweens_end_with_their_target_and_can_be_completed()
    {
        var owner = Thing("a").Add<Diary>();
        float value = 0, ends = 0;
        // The end of the first tween starts a second one on the same owner, from 1 to 3.
        owner.Go(0, 1, 0.5f, v => value = v).Then(() => { ends++; owner.Go(1, 3, 1, v => value = v).Then(() => ends++); });
        Game.Seconds(0.25);
        Assert.That(value, Is.EqualTo(0.5f).Within(0.04f));
        // Must also finish the tween that the first one starts as it ends; hence the value 3 and
        // two ends.
        Game.World.Tweens.Complete(owner);
        Assert.That((value, ends, Game.World.Tweens.Any(owner)), Is.EqualTo((3f, 2f, false)));
        owner.Go(0, 1, 1, v => value = v);
        owner.Object.Destroy();
        Game.Frames(2);
        // The last tween would have set values below 3, so an unchanged 3 shows that it ended with
        // its owner.
        Assert.That(value, Is.EqualTo(3f));
    }

    [Test]
    public void What_a_removed_component_began_ends_with_it()
    {
        var owner = Thing("a").Add<Diary>();
        var calls = 0;
        IEnumerator<Wait> Count() { while (true) { calls++; yield return Wait.Frame; } }
        owner.Do(Count());
        owner.Go(0, 1, 1, _ => calls++);
        // Removes only the component; its object stays. The routine has run to its first yield by
        // now, which is the one call expected, and the tween has not set a value yet.
        owner.Remove();
        Game.Frames(3);
        Assert.That(calls, Is.EqualTo(1), "only the routine's beginning");
    }

    [Test]
    public void A_fault_in_a_tween_or_a_condition_costs_nothing_else()
    {
        var owner = Thing("a").Add<Diary>();
        var value = 0f;
        IEnumerator<Wait> Waiting() { yield return Wait.Until(() => throw new InvalidOperationException("condition")); }
        // The condition and the first tween throw. The tween started after them must still reach
        // its end.
        owner.Do(Waiting());
        owner.Go(0, 1, 0.1f, _ => throw new InvalidOperationException("tween"));
        owner.Go(0, 1, 0.1f, v => value = v);
        for (var i = 0; i < 10; i++) Game.World.Frame(0.02f);
        Assert.That(value, Is.EqualTo(1));
        // One error for the condition and one for the tween, although ten frames have run.
        Assert.That(Game.TakeErrors(), Has.Count.EqualTo(2), "each is told once");
    }

    sealed class Leaver : Component
    {
        /// <summary>
        /// Destroys the object while its parent is being deactivated, so the parent loses a child
        /// in the middle of that work.
        /// </summary>
        protected override void OnDisabled() => Object.Destroy();
    }

    [Test]
    public void A_child_that_leaves_hides_nobody_behind_it()
    {
        var parent = Thing("p");
        Thing("leaver", parent).Add<Leaver>();
        // Comes after the leaver among the children, so it would be the one skipped if the removal
        // shifted the list.
        var next = Thing("next", parent).Add<Diary>();
        parent.Active = false;
        Assert.That(next.Running, Is.False);
    }

    [Test]
    public void Tweens_go_back_and_forth_and_wait_for_nobody()
    {
        var owner = Thing("a").Add<Diary>();
        float swing = 0, most = 0, real = 0;
        // The delay of 0.1 s and two runs of 0.2 s, there and back, make 0.5 s in all.
        var there = owner.Go(0, 1, 0.2f, v => most = Math.Max(most, swing = v)).Delay(0.1f).Loops(2, back: true);
        // Still within the delay, so no value above 0 may have been set.
        Game.Seconds(0.08);
        Assert.That(most, Is.Zero);
        Game.Seconds(0.5);
        Assert.That((there.Done, swing), Is.EqualTo((true, 0f)));
        // Shows that the tween really went up, since its final value equals its first.
        Assert.That(most, Is.GreaterThan(0.9f));
        // Completing must give the value at the end of the way back, 0, and not the 1 of the first
        // run.
        owner.Go(0, 1, 1, v => swing = v).Loops(2, back: true).Complete();
        Assert.That(swing, Is.Zero);
        Game.World.TimeScale = 0;
        // Runs on although the world's time stands still.
        owner.Go(0, 1, 0.2f, v => real = v).InRealTime();
        Game.Seconds(0.3);
        Assert.That(real, Is.EqualTo(1));
    }

    [Test]
    public void What_cannot_be_moved_stays_where_it_is()
    {
        var above = Thing("above");
        var below = Thing("below", above);
        // An object below its own child would make the tree a circle.
        Assert.That(() => above.MoveTo(below), Throws.InvalidOperationException);
        above.Destroy();
        // Destroying an object takes its children with it, and a search from the root no longer
        // finds it.
        Assert.That((Game.World.Root.Find<SceneObject>("above"), below.Destroyed), Is.EqualTo(((SceneObject?)null, true)));
    }

    [Test]
    public void Places_follow_their_parents()
    {
        var parent = Thing("p");
        (parent.Position, parent.Angles, parent.Scale) = (new(10, 0, 0), new(0, 90, 0), new(2));
        var child = Thing("c", parent);
        // The parent's scale doubles this 1 to 2 and its turn points it along X, so the child lies
        // at 10 + 2 = 12.
        child.Position = new(0, 0, 1);
        Assert.That(Vector3.Distance(child.WorldPosition, new(12, 0, 0)), Is.LessThan(1e-5), "a yaw of 90 degrees turns forward to right");
        Assert.That(Vector3.Distance(child.Forward, Vector3.UnitX), Is.LessThan(1e-5));
        // With keepPlace the local position is worked out anew, so the child stays at 12 under its
        // new parent.
        child.MoveTo(Game.World.Root, keepPlace: true);
        Assert.That(Vector3.Distance(child.Position, new(12, 0, 0)), Is.LessThan(1e-5));
        // The way back undoes place, turn and scale and gives the first local position again.
        Assert.That(Vector3.Distance(parent.ToLocal(child.WorldPosition), new(0, 0, 1)), Is.LessThan(1e-5));
    }

    [Test]
    public void Assets_answer_after_the_next_tick_also_in_a_pause()
    {
        Game.World.TimeScale = 0;
        Game.World.Assets.Placeholders[typeof(Sprite)] = new Sprite("placeholder");
        string? got = null;
        // There is no such asset, so the answer must be the placeholder along with one error, and
        // it must not come before the call returns.
        Game.World.Assets.Get<Sprite>("nowhere", sprite => got = sprite.Key);
        Assert.That(got, Is.Null);
        Game.World.Frame(0.02f);
        Assert.That(got, Is.EqualTo("placeholder"));
        Assert.That(Game.TakeErrors(), Has.Count.EqualTo(1));
        // The answer came with a frame, not with a step, as the pause allows none.
        Assert.That(Game.World.StepCount, Is.Zero);
    }

    /// <summary>
    /// Writes down the step at which each event happens, so that runs at different frame rates can
    /// be compared as text.
    /// </summary>
    sealed class Battle : Component
    {
        public List<string> Log { get; } = [];
        protected override void OnStarted() => Run(Plan(), Clock.Step);
        protected override void OnStep(float seconds)
        {
            if (World.StepCount == 5) World.AfterTick(() => Log.Add("model " + World.StepCount));
        }
        IEnumerator<Wait> Plan()
        {
            // 0.3 s are 15 steps of 0.02 s; begun in step 1, the wait ends in step 16.
            yield return Wait.Seconds(0.3);
            Log.Add("start " + World.StepCount);
            // Makes steps come half as often, but a wait on the step clock still lasts the same
            // number of steps.
            World.TimeScale = 0.5f;
            // The log already holds two lines here, so this passes at its next check, in step 17;
            // 0.1 s more are 5 steps, which gives 22.
            yield return Wait.Until(() => Log.Count > 1);
            yield return Wait.Seconds(0.1);
            Log.Add("end " + World.StepCount);
        }
    }

    [TestCase(1 / 30f), TestCase(1 / 60f), TestCase(1 / 144f), TestCase(0.02f)]
    public void Steps_waits_and_answers_are_the_same_at_every_frame_rate(float frame)
    {
        var battle = Thing("battle").Add<Battle>();
        // 1.5 s are enough: step 16 comes after about 0.32 s, and six more steps at half speed
        // take about 0.24 s.
        Game.Frames((int)(1.5f / frame), frame);
        Assert.That(string.Join(", ", battle.Log), Is.EqualTo("model 5, start 16, end 22"));
    }

    [Test]
    public void Volumes_answer_rays_and_sweeps()
    {
        var box = Thing("box");
        (box.Position, box.Angles) = (new(0, 0, 10), new(0, 90, 0));
        var volume = box.Add<BoxVolume>();
        // The quarter turn lays the length of 6 along X and the width of 2 along Z, so the box
        // reaches from -3 to 3 in X and its near side is at 10 - 1 = 9.
        volume.Size = new(2, 2, 6);
        Assert.That(volume.Sweep(Vector3.Zero, Vector3.UnitZ, 100), Is.EqualTo(9).Within(0.01));
        // The start is still within the 3 of the box, and the radius touches half a unit earlier:
        // 9 - 0.5 = 8.5.
        Assert.That(volume.Sweep(new(2.9f, 0, 0), Vector3.UnitZ, 100, radius: 0.5f), Is.EqualTo(8.5).Within(0.01));
        // 3.6 is 0.6 past the side, more than the radius of 0.5.
        Assert.That(volume.Sweep(new(3.6f, 0, 0), Vector3.UnitZ, 100, radius: 0.5f), Is.Null);
    }

    [Test]
    public void Awaits_resume_in_the_next_frame()
    {
        var (work, thread) = (new TaskCompletionSource(), 0);
        async void Wait() { await work.Task; thread = Environment.CurrentManagedThreadId; }
        Wait();
        // Completes the work on another thread and blocks until that is done. A continuation that
        // ran there would already have set thread, so zero proves that it waits for the frame.
        Task.Run(work.SetResult).Wait();
        Assert.That(thread, Is.Zero);
        Game.Frames(1);
        Assert.That(thread, Is.EqualTo(Environment.CurrentManagedThreadId));
    }

    [Test]
    public void No_static_outlives_a_game() => Assert.That(Statics.ThatOutliveAGame(typeof(World).Assembly), Is.Empty);

    [Test]
    public void Two_games_on_two_threads_know_nothing_of_each_other()
    {
        // With eight games on at most four threads, a thread may also run several games in turn,
        // each disposed before the next.
        var lines = Enumerable.Range(1, 8).AsParallel().WithDegreeOfParallelism(4).Select(seed =>
        {
            using var game = new Headless(Content, seed);
            new SceneObject(game.World, "d" + seed, game.World.Root).Add<Diary>();
            game.Frames(3);
            // The count keeps an empty list from passing, for which All would be true.
            return Diary.Lines.Value.All(line => line.StartsWith("d" + seed)) && Diary.Lines.Value.Count > 3;
        });
        // The query is lazy, so the games run only when this line goes through the results.
        Assert.That(lines, Is.All.True);
        // The list of this test's own game must have stayed untouched by the other eight.
        Assert.That(Diary.Lines.Value, Is.Empty);
    }
}
