/*
 * Gives the shared ability table the item prefix "shield_" for shield abilities.
 */
namespace Brinewake.Data.AbilityTables;

public sealed class ShieldAbilityTemplateList : AbstractAbilityTemplateList<ShieldAbilityTemplateList, ShieldAbilityTemplate>
{
    protected override string GetItemIdPrefix() => "shield_";
}
