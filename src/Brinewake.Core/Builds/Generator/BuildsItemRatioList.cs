/*
 * Must be loaded before AllowedElementsList, whose rows have a column per build.
 */
namespace Brinewake.Core.Builds.Generator;

public sealed class BuildsItemRatioList : AbstractTemplateList<BuildsItemRatioList, BuildItemRatio>
{
    public override string GetFileName() => "ShipRandomGen/BuildsRatio";
}
