using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

/// <summary>Everybody starts with one captain, who does not count.</summary>
public sealed class UnlockCaptains() : TemplateStateGoal<CaptainTemplate>(ItemsEvent.ActionType.UnlockCaptain)
{
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) =>
        player.captains.Count(captain => captain.templateId != GameParameters.defaultCaptain);
}
