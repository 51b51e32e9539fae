namespace Brinewake.Desktop.Audio;

/// <summary>A value that glides evenly to the ear, as pitches do.</summary>
readonly record struct Glide(double From, double To)
{
    public Glide(double steady) : this(steady, steady) { }
    /// <summary>The factor that leads from one end to the other in a number of steps.</summary>
    public double Step(int steps) => Math.Pow(To / From, 1.0 / Math.Max(1, steps));
}
