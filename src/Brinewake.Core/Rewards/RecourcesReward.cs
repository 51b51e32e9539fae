namespace Brinewake.Core.Rewards;

/// <summary>Amounts that were granted but reach the profile only when their pictures reach the counters.</summary>
public sealed class RecourcesReward
{
    public int softCash, hardCash, experience, captainMedals, battlePassPoints, skirmishRating, armadaRating;
    public Dictionary<string, int>? shortEventPoints;
    public int dailyTaskPoints;

    public bool IsEmpty =>
        softCash <= 0 && hardCash <= 0 && experience <= 0 && captainMedals <= 0 && battlePassPoints <= 0 && skirmishRating <= 0
        && dailyTaskPoints <= 0 && armadaRating == 0 && shortEventPoints is not { Count: > 0 };

    public RecourcesReward Copy()
    {
        var copy = (RecourcesReward)MemberwiseClone();
        copy.shortEventPoints = shortEventPoints == null ? null : new(shortEventPoints);
        return copy;
    }

    public void AddShortEventPoints(string eventId, int points) =>
        (shortEventPoints ??= [])[eventId] = shortEventPoints.GetValueOrDefault(eventId) + points;
}
