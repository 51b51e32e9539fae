/*
 * Runs the opening of a region: stories first, then the camera. TryToShowRegionDialog gathers the
 * untold stories, Tell shows them one after another, and SetupCamera takes over when none is left.
 * A region seen before opens at the next stage, a new one with a routine that moves there from the
 * full view. Manual control stays off until the view is set, and a selectedWaypoint of -1 means
 * that the next stage is not in this region.
 */
namespace Brinewake.Lobby.Campaign;

/// <summary>The story dialog on entering a region, and the camera's first movements.</summary>
public sealed partial class CampaignScreen
{
    const float LookAroundSeconds = 1, ArrivalSeconds = 1;

    Routine? arrival;
    bool isRegionIntroduced;

    public required CampaignSea sea;
    /// <summary>Zoom on the next stage, unless the player changes it.</summary>
    public float stageZoom = 20;

    void TryToShowRegionDialog()
    {
        isRegionIntroduced = !IsDialogAhead && UserProfile.HasFunction(Functions.Campaign) && !customRestrictionPanel.Active;
        // The queue reads the whole iterator here, so which stories are due is settled before the
        // first one is shown.
        Tell(isRegionIntroduced ? new(UntoldStories()) : []);
    }

    void Tell(Queue<string> stories)
    {
        // Closing a dialog calls Tell with the rest: two stories give two dialogs and then the
        // camera.
        if (dialogSystem != null && stories.TryDequeue(out var next)) dialogSystem.ShowDialogOnBlur(next, () => Tell(stories), true);
        else SetupCamera();
    }

    /// <summary>The stories of the last victory, if the player closed the game before they were told, and that of a new region.</summary>
    IEnumerable<string> UntoldStories()
    {
        // With the campaign completed, the last stage counts as the last victory.
        if (CampaignTemplateList.Iterator.LastOrDefault(stage => Progress.completed || Progress.IsTemplateCompleted(stage)) is { } won)
            foreach (var moment in new[] { VictoryStory.BeforeResults, VictoryStory.AfterResults })
                if (VictoryStory.Untold(won.id, moment) is { } missed) yield return missed;
        var introduction = Utils.RegionIndexToDialogId(SelectedMapIndex, SelectedRegionIndex);
        Progress.GetStagesCountForRegion(SelectedMapIndex, SelectedRegionIndex, out _, out var defeated);
        if (defeated == 0 && !UserProfile.SeenDialog(introduction)) yield return introduction;
    }

    void SetupCamera()
    {
        // A dialog may close after the screen is gone.
        if (!this.Exists()) return;
        arrival?.Stop();
        var camera = campaignView.CampaignCameraController;
        camera.SetManualControl(false);
        // Under a restriction the player sees the whole region and gets no manual control.
        if (customRestrictionPanel.Active || levelRestrictionPanel.Active) LookAtAll();
        else if (MapMemory.WasRegionOpened(SelectedMapIndex, SelectedRegionIndex))
        {
            if (selectedWaypoint == -1) LookAtAll();
            else LookAtStage(instantly: true);
            camera.SetManualControl(true);
        }
        else
        {
            // Noted before the routine runs, so an interrupted arrival is not repeated next time.
            MapMemory.RegionOpened(SelectedMapIndex, SelectedRegionIndex);
            LookAtAll();
            arrival = Run(Arrive());
        }
    }

    /// <summary>A new region is first shown as a whole, then its first stage.</summary>
    IEnumerator<Wait> Arrive()
    {
        yield return Wait.Seconds(LookAroundSeconds);
        if (selectedWaypoint != -1) LookAtStage(instantly: World.Display.ReducedMotion);
        yield return Wait.Seconds(ArrivalSeconds);
        campaignView.CampaignCameraController.SetManualControl(true);
    }

    void LookAtAll()
    {
        campaignView.CampaignCameraController.SetZoomValue(0, instantly: true);
        campaignView.CampaignCameraController.SetMovePosition(Vector3.Zero, instantly: true);
    }

    void LookAtStage(bool instantly)
    {
        campaignView.CampaignCameraController.SetZoomValue(stageZoom, instantly);
        campaignView.CampaignCameraController.SetMovePosition(campaignView.GetEnemyPosition(selectedWaypoint), instantly);
    }

    void ReturnToShip()
    {
        if (selectedWaypoint != -1 && campaignView.CampaignCameraController.manualControlIsAvailable) LookAtStage(instantly: false);
    }
}
