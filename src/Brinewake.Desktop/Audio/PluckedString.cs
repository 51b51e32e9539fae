namespace Brinewake.Desktop.Audio;

/// <summary>A plucked lute string: a waveform circulates in a buffer and gets softer with every round.</summary>
sealed class PluckedString
{
    const double Finger = 0.2, Kept = 0.996;

    readonly double[] round;
    readonly double tune;
    double before, softBefore, tuned;
    int at;

    public PluckedString(double pitch)
    {
        // Smoothing delays the signal by half a sample. The remaining fraction is compensated by an all-pass filter, or high notes would be out of
        // tune.
        var way = Synthesiser.Rate / pitch - 0.5;
        round = new double[(int)(way - 0.2)];
        var rest = way - round.Length;
        tune = (1 - rest) / (1 + rest);
        for (var i = 0; i < round.Length; i++) round[i] = (i < round.Length * Finger ? 1 : 0) - Finger;
    }

    public void Fill(Span<double> piece)
    {
        foreach (ref var value in piece)
        {
            value = round[at];
            var soft = (value + before) / 2;
            tuned = tune * (soft - tuned) + softBefore;
            (before, softBefore, round[at]) = (value, soft, tuned * Kept);
            if (++at == round.Length) at = 0;
        }
    }
}
