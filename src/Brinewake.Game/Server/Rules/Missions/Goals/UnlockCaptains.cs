/*
 * Uses the number of captains in the profile, so captains already owned count as well.
 */
using Brinewake.Server.Rules.Missions.Conditions;

namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class UnlockCaptains() : TemplateStateGoal<CaptainTemplate>(ItemsEvent.ActionType.UnlockCaptain)
{
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) => player.captains.Length;
}
