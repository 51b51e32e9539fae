/*
 * Counts frames and writes the average rate to a label whenever the update interval has passed.
 * The switch is kept per world: a counter reads it when created and writes it when toggled.
 */
namespace Brinewake.Lobby.Developers.CustomProfiler;

/// <summary>A small frame rate counter. All counters are switched on and off together.</summary>
public sealed class ShowFps : Component
{
    sealed class Switch { public bool IsOn; }
    static readonly PerWorld<Switch> showFps = new();

    double lastInterval;
    int frames;

    public required Text label;
    public float updateInterval = 0.5f;

    protected override void OnCreated() => label.Enabled = showFps.Value.IsOn;
    protected override void OnStarted() => lastInterval = World.RealTime;

    public void ChangeFPSStatus(bool value) => label.Enabled = showFps.Value.IsOn = value;
    public void Toggle() => ChangeFPSStatus(!showFps.Value.IsOn);

    protected override void OnFrame(float seconds)
    {
        frames++;
        if (World.RealTime <= lastInterval + updateInterval) return;
        // Divides by the time really passed, not by updateInterval: 31 frames in 0.52 seconds show
        // 60.
        label.Value = $"FPS: {Math.Round(frames / (World.RealTime - lastInterval))}";
        (frames, lastInterval) = (0, World.RealTime);
    }
}
