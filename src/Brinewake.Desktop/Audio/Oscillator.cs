namespace Brinewake.Desktop.Audio;

/// <summary>Generates one tone.</summary>
/// <param name="voice">Who calls, if it is a voice.</param>
struct Oscillator(Wave wave, HumanVoice? voice = null)
{
    double phase;
    PluckedString? plucked;

    /// <summary>Continues the tone at the given pitch.</summary>
    public void Fill(Span<double> piece, double pitch)
    {
        var step = pitch / Synthesiser.Rate;
        switch (wave)
        {
            case Wave.Pluck: (plucked ??= new(pitch)).Fill(piece); return;
            case Wave.Voice: voice!.Fill(piece, pitch); return;
            case Wave.Sine: Turn(piece, step); break;
            case Wave.Triangle: for (var i = 0; i < piece.Length; i++) piece[i] = 4 * Math.Abs(Phase(i, step) - 0.5) - 1; break;
            case Wave.Saw:
                for (var i = 0; i < piece.Length; i++)
                {
                    var at = Phase(i, step);
                    piece[i] = 2 * at - 1 - Smooth(at, step);
                }
                break;
            default:
                for (var i = 0; i < piece.Length; i++)
                {
                    var at = Phase(i, step);
                    piece[i] = (at < 0.5 ? 1 : -1) + Smooth(at, step) - Smooth(at < 0.5 ? at + 0.5 : at - 0.5, step);
                }
                break;
        }
        phase = Phase(piece.Length - 1, step);
    }

    readonly double Phase(int sample, double step)
    {
        var at = phase + (sample + 1) * step;
        return at - (int)at;
    }

    /// <summary>Turns a pointer by the same angle for each sample, which is several times faster than calculating each sine.</summary>
    readonly void Turn(Span<double> piece, double step)
    {
        var ((up, across), (turnUp, turnAcross)) = (Math.SinCos(Math.Tau * phase), Math.SinCos(Math.Tau * step));
        foreach (ref var value in piece)
        {
            (across, up) = (across * turnAcross - up * turnUp, across * turnUp + up * turnAcross);
            value = up;
        }
    }

    /// <summary>Rounds the step of a saw or square wave, which would otherwise cause aliasing.</summary>
    static double Smooth(double phase, double step)
    {
        if (phase < step) return (phase /= step) + phase - phase * phase - 1;
        if (phase > 1 - step) return (phase = (phase - 1) / step) * phase + phase + phase + 1;
        return 0;
    }
}
