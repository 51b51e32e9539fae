namespace Brinewake.Desktop.Audio;

/// <summary>A state-variable filter, which stays stable while its cutoff frequency changes.</summary>
struct Filter(Pass pass, double sharp)
{
    readonly double damping = 1 / sharp;
    /// <summary>How much of the signal and of its two filtered parts is heard.</summary>
    readonly double ofAll = pass is Pass.High or Pass.All ? 1 : 0, ofBand = pass switch { Pass.Band => 1 / sharp, Pass.High => -1 / sharp, _ => 0 },
        ofLow = pass switch { Pass.Low => 1, Pass.High => -1, _ => 0 };
    double first, second, a1, a2, a3;

    public void Tune(double cut)
    {
        var g = Math.Tan(Math.PI * Math.Min(cut, Synthesiser.Rate * 0.45) / Synthesiser.Rate);
        a1 = 1 / (1 + g * (g + damping));
        a2 = g * a1;
        a3 = g * a2;
    }

    public void Run(Span<double> piece)
    {
        // Local variables are faster here than fields.
        var (one, two) = (first, second);
        var (keep, cross, into) = (2 * a1 - 1, 2 * a2, 2 * a3);
        foreach (ref var value in piece)
        {
            var rest = value - two;
            var (band, low) = (a1 * one + a2 * rest, two + a2 * one + a3 * rest);
            // Written so that the next sample waits for as few operations as possible.
            (one, two) = (keep * one + cross * value - cross * two, cross * one + into * value + (1 - into) * two);
            value = value * ofAll + band * ofBand + low * ofLow;
        }
        (first, second) = (one, two);
    }
}
