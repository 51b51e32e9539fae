/*
 * Holds the chances per item; CollectSuitableItemsInfo skips items without a row.
 */
namespace Brinewake.Core.Builds.Generator;

public sealed class AllowedElementsList : AbstractTemplateList<AllowedElementsList, ItemBuildsChances>
{
    public override string GetFileName() => "ShipRandomGen/AllowedElements";
}
