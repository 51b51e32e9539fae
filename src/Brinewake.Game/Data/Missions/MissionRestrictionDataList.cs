/*
 * Holds the MissionRestrictionData entries under the file name MissionRestrictions, without
 * "DataList".
 */
namespace Brinewake.Data.Missions;

public sealed class MissionRestrictionDataList : AbstractTemplateList<MissionRestrictionDataList, MissionRestrictionData>
{
    public override string GetFileName() => "MissionRestrictions";
}
