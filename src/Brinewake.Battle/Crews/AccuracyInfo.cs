namespace Brinewake.Battle.Crews;

/// <summary>How often a sailor has tried and how often it went well. The ratio keeps luck near the promised accuracy.</summary>
public record struct AccuracyInfo(int totalChecksCount, int positiveChecksCount)
{
    public readonly float Ratio => totalChecksCount == 0 ? 0 : positiveChecksCount / (float)totalChecksCount;

    public void CheckDone(bool positive)
    {
        totalChecksCount++;
        if (positive) positiveChecksCount++;
    }

    public override readonly string ToString() => $"{{ Positive: {positiveChecksCount} Total: {totalChecksCount} }}";
}
