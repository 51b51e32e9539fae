/*
 * Gives the shared ability list the prefix "faction_" for ids and has it ignore the general
 * prefix.
 */
namespace Brinewake.Core.Factions;

public sealed class FactionAbilityTemplateList : AbstractAbilityTemplateList<FactionAbilityTemplateList, FactionAbilityTemplate>
{
    protected override bool IgnoreGeneralPrefix => true;
    protected override string GetItemIdPrefix() => "faction_";
}
