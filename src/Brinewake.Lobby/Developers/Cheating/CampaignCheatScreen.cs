/*
 * Offers three dependent dropdowns, map, region and waypoint, and asks the server to move the
 * player to the chosen row. Each level refills the one below it: a new map loads its regions, and
 * a new region loads its waypoints. The arrays hold the values behind the options, so each must be
 * replaced together with its dropdown.
 */
namespace Brinewake.Lobby.Developers.Cheating;

/// <summary>Moves the player to any battle of the campaign.</summary>
public sealed class CampaignCheatScreen : Component
{
    int[] maps = [], regions = [];
    CampaignTemplate[] waypoints = [];

    public required Dropdown mapDropdown, regionDropdown, waypointDropdown;

    protected override void OnCreated()
    {
        mapDropdown.Changed += OnMapChanged;
        regionDropdown.Changed += OnRegionChanged;
    }

    protected override void OnEnabled()
    {
        // Enabling the screen preselects the player's position. Without campaign data, map 0 and
        // region 0 are looked up; a value that is not found gives -1, which Max turns into the
        // first option.
        var at = UserProfile.campaignData;
        maps = CampaignTemplateList.GetAllMapsIndexes();
        mapDropdown.Fill(maps.Select(map => $"{map} - {Localization.Instance.Get("map_name_" + map)}"),
            Math.Max(0, Array.IndexOf(maps, at?.map ?? 0)));
        FillRegions(Math.Max(0, Array.IndexOf(CampaignTemplateList.GetAllRegionIndexes(Map), at?.region ?? 0)));
    }

    /// <summary>
    /// Valid only once maps and its dropdown are filled, and only if there is at least one map.
    /// </summary>
    int Map => maps[mapDropdown.Value];

    public void OnMapChanged(int index) => FillRegions(0);

    void FillRegions(int chosen)
    {
        regions = CampaignTemplateList.GetAllRegionIndexes(Map);
        regionDropdown.Fill(regions.Select(region => $"{region} - {Localization.Instance.Get($"region_name_{Map}_{region}")}"), chosen);
        OnRegionChanged(chosen);
    }

    public void OnRegionChanged(int index)
    {
        var region = regions[index];
        waypoints = CampaignTemplateList.GetRegionTemplates(Map, region);
        // The player's own waypoint is preselected only while his map and region are shown. For a
        // player on map 2, choosing map 1 selects its first region and first waypoint.
        var current = UserProfile.campaignData is { } at && at.map == Map && at.region == region
            ? Array.FindIndex(waypoints, row => row.wayPoint == at.waypoint) : 0;
        waypointDropdown.Fill(waypoints.Select(Describe), Math.Max(0, current));
    }

    /// <summary>
    /// Enemy rows show just waypoint and type; the others add their localized name.
    /// </summary>
    static string Describe(CampaignTemplate row) =>
        $"{row.wayPoint} - {row.type}{(row.type == CampaignType.Enemy ? "" : " - " + Localization.Instance.Get(row.GetName()))}";

    public void Close() => Object.Active = false;

    /// <summary>Restarts the client, since it only reads the change at login.</summary>
    public void Submit()
    {
        var target = waypoints[waypointDropdown.Value];
        // The restart is passed as a callback, while the screen closes at once.
        ServerConnection.CheatCampiagn(target.mapIndex, target.regionIndex, target.wayPoint, ServerConnection.Instance.SilentRestartGame);
        Close();
    }
}
