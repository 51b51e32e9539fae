namespace Brinewake.Engine.Time;

/// <summary>Animates a number from one value to another.</summary>
public sealed class Tween
{
    internal object Target = null!;
    internal Action<float> Set = null!;
    internal float From, To, Length, At;
    internal int LoopsLeft = 1;
    internal bool Back, RealTime, OnStep, Spared, Begun;
    internal Func<float, float> Curve = Time.Ease.Linear;
    internal Action? End;

    public bool Done { get; internal set; }

    public Tween Ease(Func<float, float> curve) { Curve = curve; return this; }
    public Tween Delay(float seconds) { At = -seconds; return this; }
    /// <summary>Runs that many times; with "back" every second run goes backwards.</summary>
    public Tween Loops(int count, bool back = false) { LoopsLeft = count; Back = back; return this; }
    public Tween InRealTime() { RealTime = true; return this; }
    public Tween InSteps() { OnStep = true; return this; }
    /// <summary>Skipped for players who prefer reduced motion: it is over as soon as it begins.</summary>
    public Tween Sparing() { Spared = true; return this; }
    /// <summary>Called once when the tween reaches its end, also through Complete; never when it is stopped.</summary>
    public Tween Then(Action call) { End += call; return this; }

    public void Stop() => Done = true;
    /// <summary>Jumps to the end. Does nothing if the tween is done or was stopped.</summary>
    public void Complete()
    {
        if (Done) return;
        // One or two remaining runs end at the same value as all of them would.
        LoopsLeft = (LoopsLeft - 1) % 2 + 1;
        Move(Length * LoopsLeft - At + 1);
    }

    internal void Move(float seconds)
    {
        At += seconds;
        if (At < 0) return;
        Begun = true;
        while (At >= Length && LoopsLeft > 1)
        {
            At -= Length;
            LoopsLeft--;
            if (Back) (From, To) = (To, From);
        }
        Done = At >= Length;
        Set(Done ? To : From + (To - From) * Curve(At / Length));
        if (Done) End?.Invoke();
    }
}
