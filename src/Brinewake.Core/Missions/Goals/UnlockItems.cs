/*
 * Counts the player's recipes that make equipment, again from scratch at each equipment unlock.
 */
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

/// <summary>Counts everything for the deck, but no ships.</summary>
public sealed class UnlockItems() : TemplateStateGoal<AbstractEquipmentTemplate>(ItemsEvent.ActionType.UnlockItem)
{
    /// <summary>
    /// Recipes without an item id, or whose id has no template, are skipped before the lookup.
    /// </summary>
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) =>
        player.craftDataTemplates.Count(recipe =>
            recipe.itemId is { } id && Utils.TemplateIsExists(id) && Utils.GetTemplateById(id) is AbstractEquipmentTemplate);
}
