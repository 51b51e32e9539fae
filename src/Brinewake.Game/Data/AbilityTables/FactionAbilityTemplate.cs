/*
 * Builds its description key from description: "x" gives "faction_ability_description_x".
 */
namespace Brinewake.Data.AbilityTables;

public sealed class FactionAbilityTemplate : ShipAbilityTemplate
{
    public string GetDescriptionKey() => "faction_ability_description_" + description;
}
