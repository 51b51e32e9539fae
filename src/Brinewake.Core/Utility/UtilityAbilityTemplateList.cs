/*
 * Lists the utility abilities and supplies "utility_" as their id prefix.
 */
namespace Brinewake.Core.Utility;

public sealed class UtilityAbilityTemplateList : AbstractAbilityTemplateList<UtilityAbilityTemplateList, UtilityAbilityTemplate>
{
    protected override string GetItemIdPrefix() => "utility_";
}
