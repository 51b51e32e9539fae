/*
 * Holds two arrangements of the same pair of ships and lets viewType choose which containers and
 * origins the properties return. Init has to run while the containers still stand where the scene
 * put them, because it records those positions as origins. SetView then shows one arrangement and
 * hides the other. The two offset methods move only the orthographic containers, and only along X.
 */
namespace Brinewake.Lobby.Backgrounds;

/// <summary>Both ships before a battle: side by side in one orthographic picture, or each in front of its own perspective camera.</summary>
public sealed class BriefingView : AbstractBackground
{
    public enum ViewType { Orthographic, Perspective }

    ViewType viewType;
    Vector3 originOrtoPlayerPosition, originOrtoEnemyPosition, originPerspectivePlayerPosition, originPerspectiveEnemyPosition;

    public required Camera ortoCamera;
    public required OrthoCameraAspectRatio orthoCameraSize;
    public required SceneObject ortoSceneContainer, ortoPlayerContainer, ortoEnemyContainer, perspectiveSceneContainer, perspectivePlayerContainer,
        perspectiveEnemyContainer, perspectivePlayerCameraContainer, perspectiveEnemyCameraContainer, minDistancePosition, maxDistancePosition;
    public SceneObject? splitLine3D;
    public required CameraPositionServiceTweened playerCameraService, enemyCameraService;
    /// <summary>Ships whose deck has the base height stand at the base offset; each further row moves them apart.</summary>
    public float orthoPlayerContainerBaseOffset, orthoPlayerGridHeightContainerOffsetRatio, orthoEnemyContainerBaseOffset,
        orthoEnemyGridHeightContainerOffsetRatio, orthoShipBaseGridHeight;
    /// <summary>Half the height of the picture for which the base offsets are defined.</summary>
    public float orthoBaseSize = 9.5f;

    bool IsDeep => viewType == ViewType.Perspective;
    public SceneObject PlayerShipContainer => IsDeep ? perspectivePlayerContainer : ortoPlayerContainer;
    public SceneObject EnemyShipContainer => IsDeep ? perspectiveEnemyContainer : ortoEnemyContainer;
    public SceneObject SceneContainer => IsDeep ? perspectiveSceneContainer : ortoSceneContainer;
    public Vector3 OriginPlayerContainerPosition => IsDeep ? originPerspectivePlayerPosition : originOrtoPlayerPosition;
    public Vector3 OriginEnemyContainerPosition => IsDeep ? originPerspectiveEnemyPosition : originOrtoEnemyPosition;
    public ICameraPositionService PlayerCameraService => playerCameraService;
    public ICameraPositionService EnemyCameraService => enemyCameraService;
    public Camera OrtoCamera => ortoCamera;
    public OrthoCameraAspectRatio OrtoCameraSize => orthoCameraSize;
    public SceneObject? SplitLine3D => splitLine3D;

    public override void Init()
    {
        base.Init();
        (originOrtoPlayerPosition, originOrtoEnemyPosition) = (ortoPlayerContainer.Position, ortoEnemyContainer.Position);
        (originPerspectivePlayerPosition, originPerspectiveEnemyPosition) = (perspectivePlayerContainer.Position, perspectiveEnemyContainer.Position);
        // Both services get the same unit vector, from the minimum to the maximum marker; they
        // differ only in their container and its starting position.
        var direction = Direction(minDistancePosition, maxDistancePosition);
        playerCameraService.Initialize(perspectivePlayerCameraContainer, perspectivePlayerCameraContainer.Position, direction);
        enemyCameraService.Initialize(perspectiveEnemyCameraContainer, perspectiveEnemyCameraContainer.Position, direction);
    }

    public void SetView(ViewType viewType)
    {
        // Has to come before the next step, because IsDeep reads this field.
        this.viewType = viewType;
        (ortoSceneContainer.Active, perspectiveSceneContainer.Active) = (!IsDeep, IsDeep);
    }

    /// <summary>
    /// Switches only the container of the current view, so the other one stays hidden as SetView
    /// left it.
    /// </summary>
    public override void OnCameraActivate() => SceneContainer.Active = true;
    public override void OnCameraDeactivate() => SceneContainer.Active = false;

    /// <summary>
    /// Subtracts, so a higher deck moves the player towards smaller X. With a base offset of -5, a
    /// base height of 6 and a ratio of 0.5, a height of 8 gives -5 - 2 * 0.5 = -6. The result
    /// starts from the base offset, not from the current position, so repeated calls do not add up.
    /// </summary>
    public void UpdatePlayerContainerOffset(float gridHeight) =>
        MoveTo(ortoPlayerContainer, orthoPlayerContainerBaseOffset
            - (gridHeight - orthoShipBaseGridHeight) * orthoPlayerGridHeightContainerOffsetRatio);

    /// <summary>
    /// The mirror image of the player's side: the extra height is added, so with a base offset of 5
    /// and otherwise the same numbers the enemy moves to 6.
    /// </summary>
    public void UpdateEnemyContainerOffset(float gridHeight) =>
        MoveTo(ortoEnemyContainer, orthoEnemyContainerBaseOffset + (gridHeight - orthoShipBaseGridHeight) * orthoEnemyGridHeightContainerOffsetRatio);

    static void MoveTo(SceneObject container, float x) => container.Position = container.Position with { X = x };
}
