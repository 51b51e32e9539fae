/*
 * Builds the markers of the selected region and keeps them over their places on the map.
 * CreateRegionObjects clears the old ones, finds the next stage, and creates stage markers, trail
 * and chests in that order. OnLateFrame then places them on the screen through the region's
 * camera, scales them by the zoom and passes the zoom on as a dissolve value. The methods share
 * selectedWaypoint, where -1 means that the next stage lies elsewhere and this region is drawn as
 * completed.
 */
namespace Brinewake.Lobby.Campaign;

/// <summary>Markers for stages and chests, and the lines between them, according to the player's progress.</summary>
public sealed partial class CampaignScreen
{
    readonly List<CampaignAbstractButton> enemiesButtons = [];
    readonly List<RewardWaypointButton> rewardButtons = [];
    CampaignTemplate? activeCampaignTemplate;
    int selectedWaypoint;
    float dissolveMarkersValue;

    public required SceneObject markersContainer;
    public required Template<CampaignAbstractButton> enemyButtonTemplate, minibossButtonTemplate, bossButtonTemplate;
    public required Template<RewardWaypointButton> rewardPointTemplate;
    /// <summary>Lines to chests, before and after the chest can be reached.</summary>
    public required Template<SceneObject> lineTemplate, completedLineTemplate;
    public float defaultIconsScale = 0.6f, zoomIconsScaleMultiplier = 0.06f;

    void CreateRegionObjects()
    {
        ClearMap();
        activeCampaignTemplate = CampaignTemplateList.GetTemplateByParameters(Progress.map, Progress.region, Progress.waypoint);
        var stages = CampaignTemplateList.GetRegionTemplates(SelectedMapIndex, SelectedRegionIndex);
        // The index is used as a way point, so GetRegionTemplates has to return the stages in way
        // point order.
        selectedWaypoint = Array.IndexOf(stages, activeCampaignTemplate);
        // The last completed stage is the one just won. Its victory is shown only in its own region; the stages of others appear at once.
        var won = MapMemory.IsVictoryUnseen ? CampaignTemplateList.AllFiltered(Progress.IsTemplateCompleted).Max() : null;
        var isWonHere = stages.Contains(won);
        // Created from last to first, but inserted at the front of the list, so index i still
        // matches way point i.
        foreach (var stage in stages.Reverse()) CreateEnemy(stage, stage == won, isWonHere);
        var needAnimateLine = isWonHere && selectedWaypoint > 0;
        CreateWaypointsTrail(stages.Length, needAnimateLine);
        CreateRewardPoints(needAnimateLine);
        UpdateEnemiesPositionOnScreen();
        // Lies outside 0 to 1, so the next DissolveMarkers cannot take its value for unchanged and
        // skip the new markers.
        dissolveMarkersValue = -1;
    }

    void ClearMap()
    {
        foreach (var marker in enemiesButtons.Concat<MapMarker>(rewardButtons)) marker.Object.Destroy();
        enemiesButtons.Clear();
        rewardButtons.Clear();
    }

    /// <param name="isWaiting">Whether the line to the stage is animated first.</param>
    void CreateEnemy(CampaignTemplate stage, bool isJustWon, bool isWaiting)
    {
        var look = stage.type switch
        {
            CampaignType.Enemy => enemyButtonTemplate,
            CampaignType.MiniBoss => minibossButtonTemplate,
            CampaignType.Boss => bossButtonTemplate,
            _ => throw new NotImplementedException($"{stage.id}: a {stage.type} has no place in a region"),
        };
        var (marker, isActive) = (look.Copy(markersContainer), stage == activeCampaignTemplate);
        marker.Init(stage, OnStageClick, isActive, Progress.IsTemplateCompleted(stage), isJustWon, isActive && isWaiting);
        marker.InstantiateFoundation(campaignView.Data!.Object, campaignView.GetEnemyPosition(stage.wayPoint));
        enemiesButtons.Insert(0, marker);
        if (isActive) marker.Object.Index = int.MaxValue;
    }

    void CreateWaypointsTrail(int stages, bool needAnimateLine)
    {
        // With 5 stages and selectedWaypoint 2, the complete line is drawn with (0, 3), the
        // progress line with (2, 3), and the ship moors at 2. If the line is to be animated, last
        // is 1: the calls become (0, 2) and (1, 4) and the ship moors at 1, which is the state
        // before the victory, from which the swap starts. With -1, done is 4, so the complete line
        // gets (0, 5) and the progress line is hidden.
        var (done, last) = (selectedWaypoint == -1 ? stages - 1 : selectedWaypoint, needAnimateLine ? 1 : 0);
        campaignView.DrawCompleteLine(0, done + 1 - last);
        if (done - last < stages - 1) campaignView.DrawProgressLine(done - last, stages + last - done);
        else campaignView.HideProgressLine();
        campaignView.playerShip.MoorAt(campaignView.GetEnemyPosition(done - last));
        if (needAnimateLine) campaignView.StartSwapLinesAnimation();
    }

    void CreateRewardPoints(bool needAnimateLine)
    {
        var rewards = CampaignTemplateList.GetRegionTemplatesWithRewards(SelectedMapIndex, SelectedRegionIndex);
        // The map must have a place for each chest; with too few, none is drawn.
        if (campaignView.RewardPoints.Length < rewards.Length)
        {
            World.Log.Warn("По таблицам в регионе должны быть награды, но они не расставлены в префабе!");
            return;
        }
        for (var i = 0; i < rewards.Length; i++) CreateRewardPoint(rewards[i], i, needAnimateLine);
        campaignView.SetRewardButtons(rewardButtons);
    }

    void CreateRewardPoint(CampaignTemplate stage, int index, bool needAnimateLine)
    {
        var isClaimed = Progress.rawardClaimedId.Contains(stage.id);
        // A chest can be reached once its stage is behind: with selectedWaypoint 4, the chest of
        // way point 3 is available and that of 4 is not.
        var isAvailable = selectedWaypoint == -1 || stage.wayPoint < selectedWaypoint;
        var isJustReached = needAnimateLine && !isClaimed && stage.wayPoint + 1 == selectedWaypoint;
        var marker = rewardPointTemplate.Copy(markersContainer);
        marker.DrawedLine = campaignView.DrawRewardLine(isAvailable && !isJustReached ? completedLineTemplate : lineTemplate, stage.wayPoint, index);
        // Lets a chest that was just reached, and so still has the plain line, change to the
        // completed one.
        marker.CompleteLineTemplate = completedLineTemplate;
        marker.Init(stage, isAvailable, isClaimed, isJustReached);
        marker.InstantiateFoundation(campaignView.Data!.Object, campaignView.GetRewardPosition(index));
        marker.Object.Index = 0;
        rewardButtons.Add(marker);
    }

    // ---- each frame

    /// <summary>Runs after the camera has moved.</summary>
    protected override void OnLateFrame(float seconds)
    {
        if (!IsDataLoaded || !campaignView.Exists()) return;
        UpdateEnemiesPositionOnScreen();
        DissolveMarkers(campaignView.CampaignCameraController.CurrentZoom);
    }

    void UpdateEnemiesPositionOnScreen()
    {
        for (var i = 0; i < enemiesButtons.Count; i++) Place(enemiesButtons[i], campaignView.GetEnemyPosition(i));
        for (var i = 0; i < rewardButtons.Count; i++) Place(rewardButtons[i], campaignView.GetRewardPosition(i));
    }

    void Place(MapMarker marker, Vector3 position)
    {
        var (camera, scale) =
            (campaignView.RegionViewCamera, defaultIconsScale + campaignView.CampaignCameraController.CurrentZoom * zoomIconsScaleMultiplier);
        var seen = camera.ToScreen(position);
        // From pixels to an offset from the container's middle: 750 on a screen 1000 wide gives
        // 0.75 - 0.5 = 0.25, which is 200 in a container 800 wide.
        marker.Rect.Offset = (new Vector2(seen.X, seen.Y) / camera.Screen - new Vector2(0.5f)) * markersContainer.Rect!.Size;
        marker.Object.Scale = new(scale, scale, 1);
    }

    void DissolveMarkers(float zoom)
    {
        var camera = campaignView.CampaignCameraController;
        // Equal bounds would divide by zero, so they give 0. With bounds of 0 and 20, a zoom of 5
        // gives 0.25.
        var value = camera.ZoomMax > camera.ZoomMin ? Math.Clamp((zoom - camera.ZoomMin) / (camera.ZoomMax - camera.ZoomMin), 0, 1) : 0;
        if (value == dissolveMarkersValue) return;
        dissolveMarkersValue = value;
        foreach (var marker in enemiesButtons.Concat<MapMarker>(rewardButtons)) marker.SetDissolveValue(value);
        campaignView.SetDissolveValue(value);
    }
}
