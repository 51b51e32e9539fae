namespace Brinewake.Desktop.Audio;

/// <summary>A state-variable filter, which stays stable while its cutoff frequency changes.</summary>
struct Filter(Pass pass, double sharp)
{
    readonly double damping = 1 / sharp;
    double first, second, a1, a2, a3;

    public void Tune(double cut)
    {
        var g = Math.Tan(Math.PI * Math.Min(cut, Synthesiser.Rate * 0.45) / Synthesiser.Rate);
        a1 = 1 / (1 + g * (g + damping));
        a2 = g * a1;
        a3 = g * a2;
    }

    public double Run(double value)
    {
        var rest = value - second;
        var band = a1 * first + a2 * rest;
        var low = second + a2 * first + a3 * rest;
        first = 2 * band - first;
        second = 2 * low - second;
        return pass switch { Pass.Low => low, Pass.Band => band * damping, Pass.High => value - damping * band - low, _ => value };
    }
}
