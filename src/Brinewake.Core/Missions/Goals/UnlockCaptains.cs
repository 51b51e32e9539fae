using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

public sealed class UnlockCaptains() : TemplateStateGoal<CaptainTemplate>(ItemsEvent.ActionType.UnlockCaptain)
{
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) => player.captains.Length;
}
