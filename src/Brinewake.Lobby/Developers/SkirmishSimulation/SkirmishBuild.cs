namespace Brinewake.Lobby.Developers.SkirmishSimulation;

/// <summary>What a player left for others to fight, as strong as he was then.</summary>
public sealed class SkirmishBuild(int playerId, int rating, int power)
{
    const int StreakForDelete = -5;

    public readonly int playerId = playerId, rating = rating, power = power;

    /// <summary>Wins in a row, or defeats below 0.</summary>
    public int streakCounter { get; private set; } = 1;
    /// <summary>It has lost so often that a new one may take its place. Later wins do not change that.</summary>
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
