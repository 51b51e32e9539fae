/*
 * Decides by the current state of the day's tasks and ignores the counted progress.
 */
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

public sealed class CompleteDailyTasks : AbstractCompleteDailyTasks
{
    public override bool CheckForDone(int value, IReadOnlyList<Condition> conditions) => IsAllDone(ServerEventsManager.ProfileContainer);
}
