/*
 * Asks the task's league filter whether the profile fulfils it, each time a league is unlocked.
 */
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

/// <summary>Unlocking a league, which is given by the task's filter.</summary>
public sealed class UnlockSkirmishLeague() : StateGoal(ServerEventType.Skirmish)
{
    public override bool IsMet(SkirmishEvent happened) => happened.action == SkirmishEvent.ActionType.LeagueUnlock;
    /// <summary>
    /// Without a league filter the result is null, which does not equal true, so the progress stays
    /// 0.
    /// </summary>
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) =>
        conditions.OfType<SkirmishLeagueId>().FirstOrDefault()?.IsCompleted(player) == true ? 1 : 0;
}
