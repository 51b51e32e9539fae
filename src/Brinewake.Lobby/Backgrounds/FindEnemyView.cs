/*
 * Arranges three opponents on a circle around the camera and turns the camera between them.
 * CameraSetup has to run before the other camera methods, since it saves the default rotation and
 * view angle they return to and places the side containers. SetEnemyContainerIndex only chooses
 * which container EnemyShipContainer returns; the turn itself is started separately with
 * StartCameraRotate. While it runs, CameraRotating and CameraRotateRatio tell a caller how far it
 * is.
 */
namespace Brinewake.Lobby.Backgrounds;

/// <summary>Three places at sea around one camera, which turns from opponent to opponent.</summary>
public sealed class FindEnemyView : AbstractBackground
{
    /// <summary>
    /// Used both for placing the side containers and for turning the camera, so one turn from the
    /// middle place ends at a side place. Changing only one of the two uses would break that.
    /// </summary>
    const float Swing = 80;

    Tween? rotateTween;
    Quaternion cameraDefaultRotation;
    float originalCameraFOV;
    int currentEnemyContainerIndex;
    bool cameraIsInitialized;

    public required SceneObject shipAnchorPoint, cameraMainContainer, cameraRotateContainer, minDistancePosition, maxDistancePosition;
    /// <summary>The middle one first, then one on each side.</summary>
    public SceneObject[] enemyContainers = [];
    public required Camera cameraMain;
    public int startCameraDistance;
    public float rotateTime = 2, zoomTime = 2, zoomPower = 12;
    public Curve rotateCurve = new(new(0, 0), new(1, 1)), firstRotateCurve = new(new(0, 0), new(1, 1)), zoomCurve = new(new(0, 0), new(1, 1));

    public SceneObject EnemyShipContainer => enemyContainers[currentEnemyContainerIndex];
    public SceneObject MinCameraPosition => minDistancePosition;
    public SceneObject MaxCameraPosition => maxDistancePosition;
    public SceneObject CameraContainer => cameraMainContainer;
    public Vector3 CameraDirection => Direction(minDistancePosition, maxDistancePosition);
    public bool CameraRotating { get; private set; }
    /// <summary>Progress of the camera's rotation.</summary>
    public float CameraRotateRatio { get; private set; }
    public float ZoomPower => zoomPower;
    public float ZoomTime => zoomTime;
    public int StartCameraDistance => startCameraDistance;
    public Curve ZoomCurve => zoomCurve;

    public void SetEnemyContainerIndex(int index) => currentEnemyContainerIndex = index;

    /// <summary>Runs only once.</summary>
    public void CameraSetup()
    {
        // A second run could save an already turned or zoomed camera as the default.
        if (cameraIsInitialized) return;
        cameraIsInitialized = true;
        (cameraDefaultRotation, originalCameraFOV) = (cameraRotateContainer.Rotation, cameraMain.ViewAngle);
        // The pivot has to stand at the camera before PlaceAside reads it.
        shipAnchorPoint.WorldPosition = cameraRotateContainer.WorldPosition;
        // Needs at least three containers: index 1 goes to -80 degrees, index 2 to 80.
        for (var side = 1; side <= 2; side++) PlaceAside(enemyContainers[side], side == 1 ? -Swing : Swing);
    }

    void PlaceAside(SceneObject container, float degrees)
    {
        var (pivot, turn) = (shipAnchorPoint.WorldPosition, Turning.FromYaw(degrees));
        // Turns the offset from the pivot, not the position itself, so a side place is as far from
        // the camera as the middle one.
        container.WorldPosition = pivot + Vector3.Transform(enemyContainers[0].WorldPosition - pivot, turn);
        container.WorldRotation = turn * enemyContainers[0].WorldRotation;
    }

    public void ResetCameraRotation()
    {
        rotateTween?.Stop();
        cameraRotateContainer.Rotation = cameraDefaultRotation;
    }

    public void StartCameraRotate(int moveDirection, bool firstRotateAnimation)
    {
        rotateTween?.Stop();
        (CameraRotateRatio, CameraRotating) = (0, true);
        // Taken once, because each step below turns this starting rotation by the whole angle
        // reached so far.
        var from = cameraRotateContainer.WorldRotation;
        // Any value other than 1, zero included, turns the other way.
        var degrees = moveDirection == 1 ? Swing : -Swing;
        rotateTween = Tween(0, 1, rotateTime, ratio =>
        {
            // This is the plain progress in time; the angle follows the curve and may be ahead of
            // it or behind.
            CameraRotateRatio = ratio;
            // Where the curve gives 0.25 and degrees is 80, the camera stands 20 degrees from its
            // start.
            cameraRotateContainer.WorldRotation = Turning.FromYaw(degrees * (firstRotateAnimation ? firstRotateCurve : rotateCurve).At(ratio)) * from;
        }).Sparing().Then(() => CameraRotating = false);
    }

    /// <summary>
    /// Starts from the saved angle, so repeated calls do not widen the view further.
    /// </summary>
    public void SetCameraZoomOut() => cameraMain.ViewAngle = originalCameraFOV + zoomPower;
    public void SetCameraOriginalZoom() => cameraMain.ViewAngle = originalCameraFOV;
}
