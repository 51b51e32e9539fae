/*
 * Gives ship abilities the id prefix "ship_" and sets the general prefix to be ignored.
 */
namespace Brinewake.Core.Ships;

public sealed class ShipAbilityTemplateList : AbstractAbilityTemplateList<ShipAbilityTemplateList, ShipAbilityTemplate>
{
    protected override bool IgnoreGeneralPrefix => true;
    protected override string GetItemIdPrefix() => "ship_";
}
