/*
 * Holds the ItemBuildsChances entries under their own file name, ShipRandomGen/AllowedElements.
 */
namespace Brinewake.Data.Generator;

public sealed class AllowedElementsList : AbstractTemplateList<AllowedElementsList, ItemBuildsChances>
{
    public override string GetFileName() => "ShipRandomGen/AllowedElements";
}
