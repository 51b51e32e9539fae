namespace Brinewake.Engine.Time;

/// <summary>What a routine waits for: yield return Wait.Seconds(2);</summary>
public readonly struct Wait
{
    internal readonly double Span;
    internal readonly object? For;
    internal readonly bool Real;
    internal readonly Phase? Phase;

    Wait(double span, object? until = null, bool real = false, Phase? phase = null) => (Span, For, Real, Phase) = (span, until, real, phase);

    /// <summary>The next frame (in a routine on the step clock: the next step).</summary>
    public static Wait Frame => default;
    public static Wait Step => new(0, phase: Time.Phase.Step);
    /// <summary>After layout, before this frame is drawn.</summary>
    public static Wait FrameEnd => new(0, phase: Time.Phase.FrameEnd);
    public static Wait Seconds(double seconds) => new(seconds);
    public static Wait RealSeconds(double seconds) => new(seconds, real: true);
    public static Wait Until(Func<bool> condition) => new(0, condition);
    public static implicit operator Wait(Routine routine) => new(0, routine);
    public static implicit operator Wait(Tween tween) => new(0, tween);
}
