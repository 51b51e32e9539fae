/*
 * Holds four lists of missions in one Moved object, which is reached through PerWorld. The
 * properties give out the lists themselves, so whatever a caller adds or removes is seen by the
 * next reader. ClearComplitedTasks empties all four together.
 */
namespace Brinewake.Server.Rules;

/// <summary>The player's tasks. Whatever moves during an operation is listed for its answer.</summary>
public static class MissionsManager
{
    static readonly PerWorld<Moved> moved = new();

    public static List<ServerMissionData> newProgressMissions => moved.Value.Missions;
    public static List<ServerMissionData> newProgressAchievements => moved.Value.Achievements;
    public static List<ServerMissionData> newProgressDailyTasks => moved.Value.DailyTasks;
    public static List<ServerMissionData> newProgressFactionMissions => moved.Value.FactionMissions;

    public static void ClearComplitedTasks()
    {
        // Empties the lists in place. A reference taken earlier becomes empty too, so entries that
        // are still needed must be copied before this.
        foreach (var list in new[] { newProgressMissions, newProgressAchievements, newProgressDailyTasks, newProgressFactionMissions }) list.Clear();
    }

    public static void HandleEvent(ServerEvent serverEvent) { }
    public static void CheckDailyTasks(SimulatorProfileContainer data) { }
    public static void CheckAchievements(SimulatorProfileContainer data) { }
    public static void CheckFactionMissions(SimulatorProfileContainer data) { }

    sealed class Moved
    {
        public readonly List<ServerMissionData> Missions = [], Achievements = [], DailyTasks = [], FactionMissions = [];
    }
}
