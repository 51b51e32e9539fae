namespace Brinewake.Engine.Time;

/// <summary>Plays clips on a clock: battle models on the step clock, so that their events are the same at every frame rate.</summary>
public sealed class Animator : Component
{
    bool ended;
    public List<Clip> Clips = [];
    public Clock Clock = Clock.Frame;
    public float Speed { get; set; } = 1;
    public Clip? Current { get; private set; }
    public float At { get; private set; }
    public event Action? Ended;

    /// <summary>Starts the clip of a state, in the variant with that index.</summary>
    public void Show(string state, int variant = 0)
    {
        var seen = 0;
        Clip? found = null;
        foreach (var clip in Clips) if (clip.State == state && seen++ <= variant) found = clip;
        if (found == null) World.Log.Error($"{Object} has no clip for state '{state}'");
        else Start(found);
    }
    /// <param name="from">0 is the clip's beginning, 1 its end.</param>
    public void Play(string clip, float from = 0) =>
        Start(Clips.Find(c => c.Name == clip)
            ?? throw new ArgumentException($"{Object} has no clip '{clip}'.{Nearest.Hint(clip, Clips.Select(c => c.Name))}"), from);

    void Start(Clip clip, float from = 0) => (Current, At, ended) = (clip, from * clip.Length, false);

    protected internal override void OnFrame(float seconds) { if (Clock != Clock.Step) Advance(Clock == Clock.Real ? World.RealSeconds : seconds); }
    protected internal override void OnLateStep(float seconds) { if (Clock == Clock.Step) Advance(seconds); }

    void Advance(float seconds)
    {
        if (Current is not { } clip || ended) return;
        for (var left = seconds * Speed; left > 0;)
        {
            var from = At;
            At = Math.Min(from + left, clip.Length);
            left -= At - from;
            foreach (var happening in clip.Events)
                if (happening.At >= from && (happening.At < At || happening.At == clip.Length && At == clip.Length))
                {
                    happening.Call.Run(this);
                    // The event may have shown another clip; that one begins with the next advance.
                    if (Current != clip || At == 0) return;
                }
            if (At < clip.Length) return;
            if (!clip.Loop)
            {
                ended = true;
                Ended?.Invoke();
                return;
            }
            At = 0;
        }
    }
}
