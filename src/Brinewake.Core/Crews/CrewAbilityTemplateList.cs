/*
 * Keeps crew ability templates, with "crew_" as their id prefix.
 */
namespace Brinewake.Core.Crews;

public sealed class CrewAbilityTemplateList : AbstractAbilityTemplateList<CrewAbilityTemplateList, CrewAbilityTemplate>
{
    protected override string GetItemIdPrefix() => "crew_";
}
