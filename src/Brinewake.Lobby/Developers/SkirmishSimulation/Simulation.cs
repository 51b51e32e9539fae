/*
 * Drives the simulation: OnCreated adds the initial players, and OnFrame calls Step whenever
 * stepTime has run out. In a step each player meets a stored build from skirmishBuildGroups, and a
 * winner offers his own build to the group of his rating. Groups are created when a winner's
 * rating has none yet. Panels are created together with players and groups and then follow their
 * events.
 */
using System.Globalization;

namespace Brinewake.Lobby.Developers.SkirmishSimulation;

/// <summary>
/// Simulates how the pool of skirmish builds develops while many players fight each other. In each step, which stands for a day, everybody fights
/// once. It uses no game data and saves nothing.
/// </summary>
public sealed class Simulation : Component
{
    const int DaysInYear = 365;

    readonly List<PlayerData> players = [];
    readonly List<SkirmishBuildsGroup> skirmishBuildGroups = [];
    float updateTimer;

    public int playersInitialCount = 24, skirmishGroupRatingStep = 100;
    /// <summary>Seconds between two steps.</summary>
    public float stepTime = 0.02f;
    /// <summary>The simulation pauses after this time; 0 for never.</summary>
    public int yearsToRun = 10;
    public required Template<PlayerPanel> playerPanelTemplate;
    public required Template<SkirmishGroupPanel> groupPanelTemplate;
    public required SceneObject playersContainer, groupsContainer;
    public required Text calendar, summary;
    public required Bar years;

    public IReadOnlyList<PlayerData> Players => players;
    public IReadOnlyList<SkirmishBuildsGroup> Groups => skirmishBuildGroups;
    public int Days { get; private set; }
    public bool IsResting { get; private set; }

    protected override void OnCreated()
    {
        for (var i = 0; i < playersInitialCount; i++) AddPlayer();
        updateTimer = stepTime;
    }

    protected override void OnFrame(float seconds)
    {
        if (IsResting) return;
        updateTimer -= seconds;
        if (updateTimer > 0) return;
        // The timer restarts from the full step, so at most one day passes per frame, however long
        // the frame was.
        updateTimer = stepTime;
        Step();
        ShowTime();
        // With 10 years the simulation rests on day 3650. TogglePause lets it go on, and the
        // remainder is 0 again on day 7300.
        if (yearsToRun > 0 && Days % (yearsToRun * DaysInYear) == 0) IsResting = true;
    }

    void ShowTime()
    {
        // Both numbers count from 0, so day 365 reads "Year 1, day 0".
        calendar.Value = string.Create(CultureInfo.InvariantCulture, $"Year {Days / DaysInYear}, day {Days % DaysInYear}");
        years.Value = yearsToRun > 0 ? (float)Days / (yearsToRun * DaysInYear) : 0;
        // Min and Max throw on an empty list, so there must be a player before the first step.
        summary.Value = $"{players.Count} players, ratings {players.Min(player => player.Rating)} to {players.Max(player => player.Rating)}, {skirmishBuildGroups.Sum(group => group.Builds.Count)} builds in {skirmishBuildGroups.Count} groups";
    }

    public void TogglePause() => IsResting = !IsResting;

    public void AddPlayer()
    {
        // The count serves as the id. It stays unique because players are only added, never
        // removed.
        var player = new PlayerData(players.Count);
        players.Add(player);
        playerPanelTemplate.Copy(playersContainer).Init(player);
    }

    public void Step()
    {
        Days++;
        // The copy allows a player to be added during the loop, for example by an event handler.
        // He first fights in the next step.
        foreach (var player in players.ToArray())
        {
            var opponent = FindSkirmishBuildFor(player);
            if (player.Fight(opponent))
            {
                // This must come before saving: a fifth defeat in a row marks the opponent as
                // replaceable, so if his group is full and also the winner's, the new build can
                // take his place at once.
                opponent?.Lose();
                SavePlayerBuild(player);
                // The build is saved first, so it carries the rating and power with which this
                // fight was won.
                player.WinFight();
            }
            else
            {
                player.LoseFight();
                opponent?.Win();
            }
        }
    }

    /// <summary>From the player's rating band, or else the next lower one that has an opponent.</summary>
    public SkirmishBuild? FindSkirmishBuildFor(PlayerData player)
    {
        // A lower index means a lower band, because ratings climb one point at a time and so band
        // 0 gets its group before band 100.
        for (var i = skirmishBuildGroups.FindIndex(group => group.Holds(player.Rating)); i >= 0; i--)
            if (skirmishBuildGroups[i].GetOpponentFor(player) is { } build) return build;
        return null;
    }

    public void SavePlayerBuild(PlayerData player)
    {
        // Integer division rounds down to the start of the band: rating 250 with a step of 100
        // gives 200, and the group holds 200 to 299.
        var band = player.Rating / skirmishGroupRatingStep * skirmishGroupRatingStep;
        var group = skirmishBuildGroups.Find(group => group.Holds(player.Rating)) ?? AddSkirmishGroup(band, band + skirmishGroupRatingStep);
        // The result is not needed, since a refused build simply leaves the group as it was.
        group.TryAddBuild(player.ToSkirmishBuild());
    }

    public SkirmishBuildsGroup AddSkirmishGroup(int minRating, int maxRating)
    {
        var group = new SkirmishBuildsGroup(minRating, maxRating);
        skirmishBuildGroups.Add(group);
        // The panel must subscribe before the first build is added, as it learns of builds only
        // through the group's events.
        groupPanelTemplate.Copy(groupsContainer).Init(group);
        return group;
    }
}
