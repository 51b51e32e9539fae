namespace Brinewake.Lobby.Developers.SkirmishSimulation;

/// <summary>A build that a player left as an opponent for others, with his power at that time.</summary>
public sealed class SkirmishBuild(int playerId, int rating, int power)
{
    const int StreakForDelete = -5;

    public readonly int playerId = playerId, rating = rating, power = power;

    /// <summary>Consecutive wins, or defeats if negative.</summary>
    public int streakCounter { get; private set; } = 1;
    /// <summary>Set once it has lost so often that a new build may replace it. Later wins do not reset this.</summary>
    public bool needDelete { get; private set; }

    public event Action<SkirmishBuild>? onStreakCounterChanged;

    public void Win()
    {
        streakCounter = streakCounter < 0 ? 1 : streakCounter + 1;
        onStreakCounterChanged?.Invoke(this);
    }

    public void Lose()
    {
        streakCounter = streakCounter >= 1 ? -1 : streakCounter - 1;
        needDelete |= streakCounter <= StreakForDelete;
        onStreakCounterChanged?.Invoke(this);
    }
}
