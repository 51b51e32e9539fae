/*
 * Holds the state of one routine between resumptions: its iterator, its current wait and the time
 * that wait is due.
 */
namespace Brinewake.Engine.Time;

public sealed class Routine
{
    internal readonly Component Owner;
    internal readonly IEnumerator<Wait> Steps;
    internal readonly Clock Clock;
    internal Wait Wait;
    internal double Due;

    internal Routine(Component owner, IEnumerator<Wait> steps, Clock clock) => (Owner, Steps, Clock) = (owner, steps, clock);

    public bool Done { get; internal set; }
    public void Stop()
    {
        if (Done) return;
        // Set before Dispose, so a "finally" block that calls Stop again returns at once.
        Done = true;
        Steps.Dispose();
    }
}
