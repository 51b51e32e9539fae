/*
 * Holds the copy of the region that is on show and gives out the positions of its stages and
 * chests, from which the route is drawn. Init replaces the whole region and must come before
 * positions are asked for or lines are drawn. After a victory, the event from the won stage sets
 * showLinesAnimation, which releases the waiting SwapLines routine.
 */
namespace Brinewake.Lobby.Campaign.Map;

/// <summary>The campaign's sea with one region.</summary>
public sealed partial class CampaignView : AbstractBackground
{
    IAudioService? audioPlayer;
    MeshKey? usualSky;

    public required Camera regionViewCamera;
    public required SceneObject regionDataContainer;
    public required Model mapRenderer;
    public required CampaignCameraController campaignCameraController;
    public required CampaignShip playerShip;

    public RegionData? Data { get; private set; }
    public CampaignCameraController CampaignCameraController => campaignCameraController;
    public Camera RegionViewCamera => regionViewCamera;
    public SceneObject[] WayPoints => Data?.wayPoints ?? [];
    public SceneObject[] RewardPoints => Data?.rewardPoints ?? [];

    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    protected override void OnCreated()
    {
        base.OnCreated();
        usualSky = mapRenderer.Mesh;
        this.Listen(LobbyEvents.CampaignDoneButtonAnimated, () => showLinesAnimation = true);
    }

    public void Init(Template<SceneObject> region)
    {
        // Stopped first, because the routine works with the lines of the region that is destroyed
        // next.
        swapping?.Stop();
        if (Data.Exists()) Data.Object.Destroy();
        // A template without RegionData throws here, after the previous region has already been
        // destroyed.
        Data = region.Copy(regionDataContainer).Get<RegionData>() ?? throw new InvalidOperationException("Некоррекный ресурс");
        // Falls back to the mesh remembered in OnCreated, so that a region without its own does
        // not keep the one of the region before it.
        mapRenderer.Mesh = Data.mapMaterial ?? usualSky;
        // Otherwise a victory shown in the previous region would start the next line animation at
        // once.
        showLinesAnimation = false;
        linesRenderers.Clear();
        colours.Clear();
        // The two route lines belong to the region itself; AddLine appends the others later.
        // SetDissolveValue fades whatever is in this list.
        linesRenderers.AddRange([Data.line, Data.completedLine]);
    }

    public void ShowMap(bool value) => Data?.map.Active = value;
    public Vector3 GetEnemyPosition(int index) => WayPoints[index].WorldPosition;
    public Vector3 GetRewardPosition(int index) => RewardPoints[index].WorldPosition;
    /// <summary>
    /// Needs at least one waypoint: with none, the index is -1 and the access throws.
    /// </summary>
    public Vector3 GetLastWaypointPosition() => GetEnemyPosition(WayPoints.Length - 1);

    public override void OnCameraActivate() => regionViewCamera.Object.Active = true;
    public override void OnCameraDeactivate() => regionViewCamera.Object.Active = false;
}
