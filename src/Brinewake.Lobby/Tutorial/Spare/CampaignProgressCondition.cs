/*
 * Passes only at exactly this map, region and waypoint, and fails without campaign data.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class CampaignProgressCondition : Component, IRunCondition
{
    public int map, region, waypoint;

    public bool Check() => UserProfile.campaignData is { } at && (at.map, at.region, at.waypoint) == (map, region, waypoint);
}
