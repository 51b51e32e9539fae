namespace Brinewake.Battle.Crews;

/// <summary>Counts a sailor's attempts and successes. The ratio is used to keep luck close to the nominal accuracy.</summary>
public record struct AccuracyInfo(int totalChecksCount, int positiveChecksCount)
{
    const int EarlierChecks = 100;

    float accuracy;

    /// <summary>
    /// Starts again whenever the accuracy has changed, be it through an upgrade, a captain, fog or boarding. Otherwise a sailor would only hit, or only
    /// miss, until the old ratio has caught up.
    /// </summary>
    public void Follow(float newAccuracy)
    {
        if (accuracy != newAccuracy) this = new(EarlierChecks, (int)MathF.Round(newAccuracy * EarlierChecks)) { accuracy = newAccuracy };
    }

    public readonly float Ratio => totalChecksCount == 0 ? 0 : positiveChecksCount / (float)totalChecksCount;

    public void CheckDone(bool positive)
    {
        totalChecksCount++;
        if (positive) positiveChecksCount++;
    }

    public override readonly string ToString() => $"{{ Positive: {positiveChecksCount} Total: {totalChecksCount} }}";
}
