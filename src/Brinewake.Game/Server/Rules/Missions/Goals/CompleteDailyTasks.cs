/*
 * Decides completion by asking IsAllDone about the current profile, ignoring the value and
 * conditions passed in.
 */
using Brinewake.Server.Rules.Missions.Conditions;

namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class CompleteDailyTasks : AbstractCompleteDailyTasks
{
    public override bool CheckForDone(int value, IReadOnlyList<Condition> conditions) => IsAllDone(ServerEventsManager.ProfileContainer);
}
