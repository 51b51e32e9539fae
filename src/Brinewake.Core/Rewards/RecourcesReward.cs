namespace Brinewake.Core.Rewards;

/// <summary>Granted amounts that are added to the profile only when their icons reach the counters.</summary>
public sealed class RecourcesReward(params Amounts[] parts) : Amounts(parts)
{
    public Dictionary<string, int>? shortEventPoints;

    public bool IsEmpty => !Kinds.Any(Has) && shortEventPoints is not { Count: > 0 };

    public RecourcesReward Copy()
    {
        var copy = (RecourcesReward)MemberwiseClone();
        copy.shortEventPoints = shortEventPoints == null ? null : new(shortEventPoints);
        return copy;
    }

    public void AddShortEventPoints(string eventId, int points) =>
        (shortEventPoints ??= [])[eventId] = shortEventPoints.GetValueOrDefault(eventId) + points;
}
