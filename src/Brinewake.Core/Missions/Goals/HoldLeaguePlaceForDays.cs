/*
 * Adds a day at a login one day after the last update. A second login on the same day adds
 * nothing, and after a longer gap a login counts only if the progress is 0.
 */
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

/// <summary>Counts consecutive days on which the task's filters are met at login.</summary>
public sealed class HoldLeaguePlaceForDays : BaseCondition
{
    public override bool CanStartWithSomeProgress => true;
    public override ServerEventType GetEventType() => ServerEventType.Common;

    public override bool IsMet(CommonEvent happened) =>
        happened.action == CommonEvent.ActionType.Login && (Mission!.DaysSinceUpdate == 1 || Mission.DaysSinceUpdate > 0 && Mission.Value == 0);

    /// <summary>
    /// Keeps a streak of 4 on the same day, or a day later if the filters still hold; otherwise it
    /// falls to 0.
    /// </summary>
    public override int GetProgressForMission(IReadOnlyList<Condition> conditions) => Mission!.DaysSinceUpdate switch
    {
        <= 0 => Mission.Value,
        1 when conditions.All(filter => filter.IsMet(Login())) => Mission.Value,
        _ => 0,
    };

    /// <summary>
    /// Lets the filters be tested against the current profile without a real login.
    /// </summary>
    static ServerEvent Login() => new CommonEvent { action = CommonEvent.ActionType.Login, playerData = ServerEventsManager.ProfileContainer };
}
