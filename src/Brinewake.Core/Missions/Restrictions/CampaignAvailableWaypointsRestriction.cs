/*
 * Met while the campaign is unfinished and at least minValue waypoints lie ahead. Map decides
 * before region and region before waypoint, so (1, 3, 0) is ahead of (1, 2, 9).
 */
namespace Brinewake.Core.Missions.Restrictions;

public sealed class CampaignAvailableWaypointsRestriction : Restriction
{
    int minValue;

    public override void Setup(string arg) => minValue = int.Parse(arg);

    public override bool IsMet(ServerProfileData serverProfile) =>
        serverProfile.campaignData is { completed: false } at
        && CampaignTemplateList.Iterator.Count(stage =>
            (stage.mapIndex, stage.regionIndex, stage.wayPoint).CompareTo((at.map, at.region, at.waypoint)) > 0) >= minValue;
}
