/*
 * Builds the description's text key: "storm" gives "faction_ability_description_storm".
 */
namespace Brinewake.Core.Factions;

public sealed class FactionAbilityTemplate : ShipAbilityTemplate
{
    public string GetDescriptionKey() => "faction_ability_description_" + description;
}
