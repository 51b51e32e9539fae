/*
 * The player's place in the campaign, as exchanged in JSON.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Campaign;

public sealed class ServerCampaignData
{
    [JsonProperty("map")] public int map;
    [JsonProperty("region")] public int region;
    [JsonProperty("waypoint")] public int waypoint;
    [JsonProperty("completed")] public bool completed;
    [JsonProperty("reward_claimed_id")] public List<string> rewardClaimedId = [];

    public void AfterVictoryBattleUpdate()
    {
        // Waypoints run out first, then regions: with 4 as the last region of map 1, winning its
        // last waypoint leads to map 2, region 0, waypoint 0.
        if (waypoint < CampaignTemplateList.GetMaxWaypoint(map, region)) { waypoint++; return; }
        waypoint = 0;
        if (region < CampaignTemplateList.GetMaxRegion(map)) region++;
        else (map, region) = (map + 1, 0);
    }
}
