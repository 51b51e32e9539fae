namespace Brinewake.Profile.Modes;

/// <summary>How far the player has come on the map.</summary>
public sealed class CampaignData
{
    public int map, region, waypoint;
    public bool completed;
    public List<string> rawardClaimedId = [];
}
