/*
 * Supplies the id prefix "shield_" for the list of shield ability templates.
 */
namespace Brinewake.Core.Shields;

public sealed class ShieldAbilityTemplateList : AbstractAbilityTemplateList<ShieldAbilityTemplateList, ShieldAbilityTemplate>
{
    protected override string GetItemIdPrefix() => "shield_";
}
