/*
 * Keeps the last frame times in a ring buffer and shows them as a stepped outline and as texts.
 * Each frame adds a sample, recalculates the limits and rebuilds the outline. headIndex is the
 * slot to overwrite next and so also the oldest sample, which is why Columns starts reading there.
 */
using System.Globalization;

namespace Brinewake.Lobby.Developers.CustomProfiler;

/// <summary>A chart of the last frame times, the oldest first.</summary>
public sealed class FrameRate : Component
{
    public readonly record struct Limits(float min, float max, float avg);

    const int Height = 100;
    const string TimeFormat = "0.0 ms", FPSFormat = "0.0 fps";

    float[] samples = [];
    int headIndex;

    public int samplesCount = 240;
    /// <summary>One unit wide per sample, and as high as the chart.</summary>
    public required Patch chart;
    public required Text minTime, maxTime, avgTime, minFPS, maxFPS, avgFPS;

    /// <summary>
    /// Add and Columns wrap at samplesCount, not at the array's length, so samplesCount must not
    /// change after this.
    /// </summary>
    protected override void OnCreated() => samples = new float[samplesCount];

    protected override void OnFrame(float seconds)
    {
        Add(World.RealSeconds);
        ShowTexts(CalcLimits());
        chart.Points = Outline();
    }

    public void Add(float seconds)
    {
        samples[headIndex] = seconds;
        headIndex = (headIndex + 1) % samplesCount;
    }

    public Limits CalcLimits() => new(samples.Min(), samples.Max(), samples.Average());

    /// <summary>
    /// The longest frame gives the lowest rate, so minimum and maximum change places for the rates.
    /// The average rate comes from the average time: frames of 10 and 30 ms show 50 fps.
    /// </summary>
    void ShowTexts(Limits limits)
    {
        (minTime.Value, maxTime.Value, avgTime.Value) = (Time(limits.min), Time(limits.max), Time(limits.avg));
        (minFPS.Value, maxFPS.Value, avgFPS.Value) = (Rate(limits.max), Rate(limits.min), Rate(limits.avg));

        static string Time(float seconds) => (seconds * 1000).ToString(TimeFormat, CultureInfo.InvariantCulture);
        static string Rate(float seconds) => (1 / seconds).ToString(FPSFormat, CultureInfo.InvariantCulture);
    }

    /// <summary>Height of each column, the oldest sample first. A frame time of 0 still gets one unit.</summary>
    public IEnumerable<int> Columns()
    {
        // Leaves some room at the top: the highest sample gets 100 / 1.1 = 90.9, rounded to 91,
        // plus 1.
        var highest = samples.Max() * 1.1f;
        return Enumerable.Range(0, samplesCount)
            .Select(i => (int)MathF.Round(highest > 0 ? samples[(headIndex + i) % samplesCount] * Height / highest : 0) + 1);
    }

    /// <summary>
    /// Two points per column make a flat step. Heights 5 and 8 give (0,0), (0,5), (1,5), (1,8),
    /// (2,8), (2,0).
    /// </summary>
    List<Vector3> Outline()
    {
        var points = new List<Vector3> { Vector3.Zero };
        foreach (var (x, rows) in Columns().Index())
        {
            points.Add(new(x, rows, 0));
            points.Add(new(x + 1, rows, 0));
        }
        points.Add(new(samplesCount, 0, 0));
        return points;
    }
}
