namespace Brinewake.Desktop.Audio;

/// <summary>Generates one tone, sample by sample.</summary>
struct Oscillator(Wave wave)
{
    double phase;
    PluckedString? plucked;

    public double Next(double pitch)
    {
        if (wave == Wave.Pluck) return (plucked ??= new(pitch)).Next();
        var step = pitch / Synthesiser.Rate;
        phase += step;
        if (phase >= 1) phase -= 1;
        return wave switch
        {
            Wave.Sine => Math.Sin(Math.Tau * phase),
            Wave.Triangle => 4 * Math.Abs(phase - 0.5) - 1,
            Wave.Saw => 2 * phase - 1 - Smooth(phase, step),
            _ => (phase < 0.5 ? 1 : -1) + Smooth(phase, step) - Smooth((phase + 0.5) % 1, step),
        };
    }

    /// <summary>Rounds the step of a saw or square wave, which would otherwise cause aliasing.</summary>
    static double Smooth(double phase, double step)
    {
        if (phase < step) return (phase /= step) + phase - phase * phase - 1;
        if (phase > 1 - step) return (phase = (phase - 1) / step) * phase + phase + phase + 1;
        return 0;
    }
}
