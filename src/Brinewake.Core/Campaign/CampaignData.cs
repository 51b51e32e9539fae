/*
 * Holds the player's position and compares other places with it, in the order map, region,
 * waypoint. Whatever lies before the position counts as beaten. The position itself is the battle
 * still to be won.
 */
namespace Brinewake.Core.Campaign;

/// <summary>The player's progress on the campaign map.</summary>
public sealed class CampaignData
{
    public int map, region, waypoint;
    public bool completed;
    public List<string> rawardClaimedId = [];

    public string GetCurrentMapFullName() => $"{map}_{region}_{waypoint}";
    public (int Map, int Region) GetCampaignProgress() => (map, region);
    public bool CanBattleBeStarted(int mapIndex, int regionIndex, int wayPoint) => (mapIndex, regionIndex, wayPoint) == (map, region, waypoint);

    public static List<string> GetAllEnemiesTemplatesIdForRegion(int mapIndex, int regionIndex) =>
        [.. CampaignTemplateList.GetRegionTemplates(mapIndex, regionIndex).Select(template => template.id)];

    public void GetStagesCountForRegion(int mapIndex, int regionIndex, out int enemiesCount, out int enemiesDefeated)
    {
        enemiesCount = CampaignTemplateList.GetRegionTemplates(mapIndex, regionIndex).Length;
        // At map 1, region 2, waypoint 3, region 1 counts as fully beaten, region 2 as 3 enemies
        // and region 3 as 0. Waypoints start at 0, so the index is also the count.
        enemiesDefeated = (mapIndex, regionIndex).CompareTo((map, region)) switch { > 0 => 0, 0 => waypoint, _ => enemiesCount };
    }

    public bool IsTemplateCompleted(CampaignTemplate template) =>
        (template.mapIndex, template.regionIndex, template.wayPoint).CompareTo((map, region, waypoint)) < 0;
}
