/*
 * Evaluates to true at one exact campaign position, and to false while there is no campaign data.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class CampaignProgressTutorialTrigger : BaseTutorialTrigger
{
    public int map, region, waypoint;

    public override bool Evaluate() => UserProfile.campaignData is { } at && (at.map, at.region, at.waypoint) == (map, region, waypoint);
}
