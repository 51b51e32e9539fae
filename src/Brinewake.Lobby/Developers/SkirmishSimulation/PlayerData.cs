/*
 * Holds a simulated player's rating and power and decides his fights. Fight only returns the
 * result; the caller must then call WinFight or LoseFight, which change the numbers and raise the
 * events.
 */
namespace Brinewake.Lobby.Developers.SkirmishSimulation;

/// <summary>A simulated player, who fights the builds of others.</summary>
public sealed class PlayerData(int id)
{
    const int WinsForPower = 3;
    const double WinsAgainstNobody = 0.7, WinsAgainstEqual = 0.5;

    int powerCountdown = WinsForPower;

    public int Id => id;
    public int Rating { get; private set; }
    public int Power { get; private set; } = 1;

    public event Action? onRatingChanged, onPowerChanged;

    public bool Fight(SkirmishBuild? build)
    {
        if (build == null) return Chance() <= WinsAgainstNobody;
        // Chance matters only at equal power; otherwise the stronger side wins.
        return build.power == Power ? Chance() <= WinsAgainstEqual : build.power < Power;
    }

    static double Chance() => World.Current.Random.Engine.Range(0f, 1f);

    public void WinFight()
    {
        Rating++;
        // Every third win raises the power. Defeats in between do not reset the countdown.
        if (--powerCountdown == 0)
        {
            powerCountdown = WinsForPower;
            Power++;
            onPowerChanged?.Invoke();
        }
        onRatingChanged?.Invoke();
    }

    public void LoseFight()
    {
        // The rating stops at 0, and then no event is raised.
        if (Rating == 0) return;
        Rating--;
        onRatingChanged?.Invoke();
    }

    public SkirmishBuild ToSkirmishBuild() => new(id, Rating, Power);
}
