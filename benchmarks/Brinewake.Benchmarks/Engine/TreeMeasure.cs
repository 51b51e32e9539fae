/*
 * Runs the same small tasks twice: as components in a scene tree, and as plain objects in an
 * array. The ratio of the two shows what the tree itself costs. Mover and PlainMover, and likewise
 * Counter and PlainCounter, must do equal work, or the comparison loses its meaning.
 */
namespace Brinewake.Benchmarks.Engine;

/// <summary>The overhead of the scene tree compared with the work of its components.</summary>
sealed class TreeMeasure : IMeasure
{
    /// <summary>
    /// 50 groups of 100 make 5,000 objects, and two components on each make 10,000. The group
    /// objects come on top of that.
    /// </summary>
    const int Groups = 50, Things = 100;

    sealed class Mover : Component
    {
        protected override void OnFrame(float seconds) => Object.Position += new Vector3(seconds, 0, 0);
    }

    sealed class Counter : Component
    {
        public int Steps;
        protected override void OnStep(float seconds) => Steps++;
    }

    /// <summary>
    /// An abstract method, so that the bare loop also calls overrides, as the tree does.
    /// </summary>
    abstract class Plain
    {
        public abstract void Act(float seconds);
    }
    sealed class PlainMover : Plain
    {
        public Vector3 Position;
        public override void Act(float seconds) => Position += new Vector3(seconds, 0, 0);
    }
    sealed class PlainCounter : Plain
    {
        public int Steps;
        public override void Act(float seconds) => Steps++;
    }

    public string Name => "Engine: 5,000 objects with 10,000 components";

    public IEnumerable<Figure> Run()
    {
        using var game = new Headless(Content.Empty);
        for (var i = 0; i < Groups; i++)
        {
            var group = new SceneObject(game.World, "group", game.World.Root);
            for (var j = 0; j < Things; j++)
            {
                var thing = new SceneObject(game.World, "thing", group);
                thing.Add<Mover>();
                thing.Add<Counter>();
            }
        }
        // As many as there are components, with the two kinds alternating as they were added to
        // each object.
        Plain[] plain = [.. Enumerable.Range(0, Groups * Things * 2).Select(i => i % 2 == 0 ? (Plain)new PlainMover() : new PlainCounter())];

        // A frame as long as one step, so that the step's work is measured too.
        void Frame() => game.World.Frame(World.StepSeconds);
        void Bare()
        {
            foreach (var one in plain) one.Act(World.StepSeconds);
        }
        // Only the ratio and the allocation have limits, since a time in microseconds depends on
        // the machine.
        yield return new("a frame with its step, against the same calls in a bare loop", Rounds.Ratio(Frame, Bare), "times", AtMost: 4);
        yield return new("the frame", Rounds.Time(Frame), "us");
        yield return new("allocated in a quiet frame", Rounds.Bytes(Frame), "bytes", AtMost: 0);
    }
}
