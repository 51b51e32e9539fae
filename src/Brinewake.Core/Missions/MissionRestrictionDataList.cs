/*
 * Lists the restrictions, overriding the base list's file name with its own.
 */
namespace Brinewake.Core.Missions;

public sealed class MissionRestrictionDataList : AbstractTemplateList<MissionRestrictionDataList, MissionRestrictionData>
{
    public override string GetFileName() => "MissionRestrictions";
}
