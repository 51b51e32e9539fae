namespace Brinewake.Battle.Attacks;

/// <summary>
/// The health of a hull, an item or a force field. It is lost and restored in many small parts, and their rounding errors must neither keep anybody
/// alive nor leave anything unrepaired.
/// </summary>
public struct Health(float total)
{
    const double RoundingError = 0.001;

    double left = total;

    public float Total { get; private set; } = total;
    public readonly float Left => (float)left;
    public readonly bool Survives(float damage) => left - damage > RoundingError;
    public void Set(float health) => left = health;

    /// <summary>Keeps the share that is left.</summary>
    public void ChangeTotal(float total) => (left, Total) = (left / Total * total, total);

    /// <summary>Subtracts damage or, if it is negative, adds healing. Returns how much of it counted.</summary>
    public float Lose(float damage)
    {
        var before = left;
        left -= damage;
        if (damage < 0 && left > Total - RoundingError) left = Total;
        else if (damage >= 0 && left <= RoundingError) left = 0;
        else return damage;
        return (float)(before - left);
    }
}
