using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

public sealed class UnlockItems() : TemplateStateGoal<AbstractEquipmentTemplate>(ItemsEvent.ActionType.UnlockItem)
{
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) => player.craftDataTemplates.Length;
}
