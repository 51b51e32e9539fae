/*
 * Uses the length of craftDataTemplates in the profile as its count, so earlier unlocks count as
 * well.
 */
using Brinewake.Server.Rules.Missions.Conditions;

namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class UnlockItems() : TemplateStateGoal<AbstractEquipmentTemplate>(ItemsEvent.ActionType.UnlockItem)
{
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) => player.craftDataTemplates.Length;
}
