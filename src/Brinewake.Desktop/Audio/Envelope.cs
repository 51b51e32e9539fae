namespace Brinewake.Desktop.Audio;

/// <summary>How the volume of one strike rises, stays and falls.</summary>
struct Envelope(double attack, double hold, double decay)
{
    readonly int attack = Math.Max(1, Samples(attack)), full = Math.Max(1, Samples(attack)) + Samples(hold);
    readonly double fade = Math.Exp(-6.9 / Samples(decay));
    double fading = 1;
    int at;

    public readonly int Length => full + Samples(decay);

    static int Samples(double seconds) => (int)(seconds * Synthesiser.Rate);

    /// <summary>Applies the next part of the envelope.</summary>
    public void Shape(Span<double> piece)
    {
        var left = fading;
        for (var i = 0; i < piece.Length; i++, at++)
            if (at < attack) piece[i] *= at / (double)attack;
            else if (at > full) piece[i] *= left *= fade;
        fading = left;
    }
}
