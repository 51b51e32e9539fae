/*
 * Holds the BuildItemRatio entries, with ShipRandomGen/BuildsRatio replacing the inherited file
 * name.
 */
namespace Brinewake.Data.Generator;

public sealed class BuildsItemRatioList : AbstractTemplateList<BuildsItemRatioList, BuildItemRatio>
{
    public override string GetFileName() => "ShipRandomGen/BuildsRatio";
}
