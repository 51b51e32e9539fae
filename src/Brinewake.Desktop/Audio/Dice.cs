namespace Brinewake.Desktop.Audio;

/// <summary>A repeatable random generator, so that sounds are the same at every start.</summary>
sealed class Dice(uint seed)
{
    uint state = seed | 1;

    public uint Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        return state ^= state << 5;
    }

    /// <summary>Fills a piece with white noise.</summary>
    public void Fill(Span<double> piece)
    {
        foreach (ref var value in piece) value = (int)Next() * (1.0 / int.MaxValue);
    }

    public double Range(double low, double high) => low + (high - low) * Next() / uint.MaxValue;
}
