namespace Brinewake.Engine.Space;

/// <summary>A particle effect as the game sees it: a name, a length and whether it still plays. Only the renderer knows the particles.</summary>
public sealed class Effect : Component
{
    /// <summary>Its name in the list of effects.</summary>
    public string Look { get; set; } = "";
    public float Length { get; set; } = 1;
    public bool Loop { get; set; }
    public Clock Clock { get; set; } = Clock.Frame;
    public float Size { get; set; } = 1;
    public Colour Colour { get; set; } = Colour.White;
    /// <summary>Starts by itself whenever its object comes into use.</summary>
    public bool PlayOnEnable { get; set; } = true;

    public bool Playing { get; private set; }
    /// <summary>Seconds since it started. A looping effect counts on.</summary>
    public float At { get; private set; }
    /// <summary>Counts the starts, so that the renderer notices a new one.</summary>
    public int Starts { get; private set; }
    public event Action? Ended;

    public void Play() => (Playing, At, Starts) = (true, 0, Starts + 1);

    /// <summary>Adds no new particles; those in the air live on in the picture.</summary>
    public void Stop() => Playing = false;

    protected internal override void OnEnabled()
    {
        if (PlayOnEnable) Play();
    }
    protected internal override void OnDisabled() => Playing = false;
    protected internal override void OnFrame(float seconds)
    {
        if (Clock != Clock.Step) Advance(Clock == Clock.Real ? World.RealSeconds : seconds);
    }
    protected internal override void OnLateStep(float seconds)
    {
        if (Clock == Clock.Step) Advance(seconds);
    }

    void Advance(float seconds)
    {
        if (!Playing) return;
        At += seconds;
        if (Loop || At < Length) return;
        Playing = false;
        Ended?.Invoke();
    }
}
