/*
 * Looks up campaign stages in the loaded table, where a map holds regions and a region holds
 * waypoints. OfMap and OfRegion narrow the rows by plain filtering on each call, and the public
 * methods pick, sort or measure what is left. ServerCampaignData relies on the maxima here to
 * decide where a victory leads.
 */
namespace Brinewake.Core.Campaign;

public sealed class CampaignTemplateList : AbstractTemplateList<CampaignTemplateList, CampaignTemplate>
{
    static IEnumerable<CampaignTemplate> OfMap(int map) => Iterator.Where(row => row.mapIndex == map);
    static IEnumerable<CampaignTemplate> OfRegion(int map, int region) => OfMap(map).Where(row => row.regionIndex == region);

    /// <summary>
    /// Null if no stage stands at this waypoint; of duplicate rows the first wins.
    /// </summary>
    public static CampaignTemplate? GetTemplateByParameters(int map, int region, int waypoint) =>
        OfRegion(map, region).FirstOrDefault(row => row.wayPoint == waypoint);
    public static CampaignTemplate[] GetRegionTemplates(int mapIndex, int regionIndex) => [.. OfRegion(mapIndex, regionIndex)];
    public static CampaignTemplate[] GetRegionTemplatesWithRewards(int mapIndex, int regionIndex) =>
        [.. OfRegion(mapIndex, regionIndex).Where(row => row.rewardPoint.Length > 0)];

    /// <summary>Where a new player's campaign begins.</summary>
    public static (int map, int region) GetFirstEnemyIndex()
    {
        // Min throws on an empty table, so the templates must be loaded first.
        var map = Iterator.Min(row => row.mapIndex);
        return (map, OfMap(map).Min(row => row.regionIndex));
    }

    public static int GetMaxRegion(int mapIndex) => OfMap(mapIndex).Max(row => row.regionIndex);
    public static int GetMaxWaypoint(int mapIndex, int regionIndex) => OfRegion(mapIndex, regionIndex).Max(row => row.wayPoint);
    public static int[] GetAllRegionIndexes(int mapIndex) => [.. OfMap(mapIndex).Select(row => row.regionIndex).Distinct().Order()];
    /// <summary>
    /// The highest map index in the table, not a tally of distinct maps.
    /// </summary>
    public static int GetMapsCount() => Iterator.Max(row => row.mapIndex);
    public static int[] GetAllMapsIndexes() => [.. Iterator.Select(row => row.mapIndex).Distinct().Order()];
    /// <summary>
    /// True for a region made up of a single row of type SuperBoss; a second row of whatever type
    /// makes it false.
    /// </summary>
    public static bool IsSuperBossRegion(int mapIndex, int regionIndex) =>
        GetRegionTemplates(mapIndex, regionIndex) is [{ type: CampaignType.SuperBoss }];
}
