namespace Brinewake.Desktop.Audio;

/// <summary>A value that changes exponentially, which sounds even for pitches.</summary>
readonly record struct Glide(double From, double To)
{
    public Glide(double steady) : this(steady, steady) { }
    /// <summary>The factor per step that leads from one end to the other.</summary>
    public double Step(int steps) => Math.Pow(To / From, 1.0 / Math.Max(1, steps));
}
