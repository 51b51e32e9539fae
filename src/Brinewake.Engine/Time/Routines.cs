/*
 * Runs routines, which are iterators that yield what they wait for. Start runs a new one to its
 * first wait and lists it if it has not ended; Advance, called with a phase, resumes those that
 * belong to the phase and are due. Both go through Resume, which stores the next wait or stops the
 * routine when it ends or throws.
 */
namespace Brinewake.Engine.Time;

public sealed class Routines
{
    readonly List<Routine> all = [];

    internal Routine Start(Component owner, IEnumerator<Wait> steps, Clock clock)
    {
        var routine = new Routine(owner, steps, clock);
        if (!owner.Object.InUse)
        {
            owner.World.Log.Error($"{owner.Object} is not in use and cannot run a routine");
            routine.Stop();
            return routine;
        }
        owner.HasRoutines = true;
        Resume(routine, owner.World, atOnce: true);
        if (!routine.Done) all.Add(routine);
        return routine;
    }

    public void StopAll(Component owner)
    {
        owner.HasRoutines = false;
        // Only marks them done and leaves the list alone, as this may be called from a routine
        // while Advance walks it; Advance drops them.
        for (var i = 0; i < all.Count; i++) if (all[i].Owner == owner) all[i].Stop();
    }

    internal void Advance(World world, Phase phase)
    {
        // The count is fixed here, so routines started during this pass are added behind it and
        // first looked at in the next one.
        var (count, kept) = (all.Count, 0);
        for (var i = 0; i < count; i++)
        {
            var routine = all[i];
            // A wait without a phase follows the routine's clock.
            if (!routine.Done && (routine.Wait.Phase ?? (routine.Clock == Clock.Step ? Phase.Step : Phase.Frame)) == phase) Resume(routine, world);
            if (!routine.Done) all[kept++] = routine;
        }
        if (kept != count) all.RemoveRange(kept, count - kept);
    }

    static bool IsDue(Routine routine, World world) => routine.Wait.For switch
    {
        null => Now(routine, world) >= routine.Due - 1e-6,
        Func<bool> condition => condition(),
        Routine other => other.Done,
        Tween tween => tween.Done,
        _ => true,
    };

    static double Now(Routine routine, World world) =>
        routine.Wait.Real ? world.RealTime : routine.Clock == Clock.Step ? world.StepTime : world.Time;

    static void Resume(Routine routine, World world, bool atOnce = false)
    {
        try
        {
            // Inside the try, so a condition that throws also ends its routine and is logged.
            if (!atOnce && !IsDue(routine, world)) return;
            if (!routine.Steps.MoveNext()) { routine.Stop(); return; }
            if (routine.Done)
            {
                // It destroyed its own owner while running; its "finally" can only run now.
                routine.Steps.Dispose();
                return;
            }
            routine.Wait = routine.Steps.Current;
            // Counted from now, not from the previous due time, and on the clock the new wait
            // selects.
            routine.Due = Now(routine, world) + routine.Wait.Span;
        }
        catch (Exception fault)
        {
            routine.Stop();
            world.Log.Error($"Routine of {routine.Owner.GetType().Name} on {routine.Owner.Object}: {fault.Message}", fault);
        }
    }
}
