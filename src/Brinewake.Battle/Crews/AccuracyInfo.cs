namespace Brinewake.Battle.Crews;

/// <summary>Counts a sailor's attempts and successes. The ratio is used to keep luck close to the nominal accuracy.</summary>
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
