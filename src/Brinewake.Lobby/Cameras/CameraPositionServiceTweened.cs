/*
 * Places a camera container on a line, either at once or by a tween. Initialize must come first,
 * since nothing moves without a container. Setting a new distance stops the running tween, so that
 * two do not steer the container together.
 */
namespace Brinewake.Lobby.Cameras;

public sealed class CameraPositionServiceTweened : Component, ICameraPositionService, ISceneService
{
    SceneObject? cameraContainer;
    Vector3 startPosition, direction;
    Tween? moving;

    public float cameraMoveTime = 2;
    /// <summary>
    /// Maps the share of time to the share of the way: after a quarter of the time, a tenth is
    /// covered.
    /// </summary>
    public Curve animationCurve = new(new(0, 0), new(0.25f, 0.1f), new(0.5f, 0.5f), new(0.75f, 0.9f), new(1, 1));

    public void Initialize(SceneObject cameraContainer, Vector3 startPosition, Vector3 direction) =>
        (this.cameraContainer, this.startPosition, this.direction) = (cameraContainer, startPosition, direction);

    public void SetupAnimation(float cameraMoveTime, Curve animationCurve) =>
        (this.cameraMoveTime, this.animationCurve) = (cameraMoveTime, animationCurve);

    public void SetDistance(float distance)
    {
        CancelAnimation();
        if (!cameraContainer.Exists()) return;
        var (from, to) = (cameraContainer.Position, CalculatePosition(distance));
        moving = Tween(0, 1, cameraMoveTime, way => SetCameraPosition(Vector3.Lerp(from, to, way))).Ease(animationCurve.At).Sparing();
    }

    public void SetDistanceInstantly(float distance)
    {
        CancelAnimation();
        SetCameraPosition(CalculatePosition(distance));
    }

    public void CancelAnimation() => moving?.Stop();
    /// <summary>
    /// The distance counts in lengths of direction: with a direction of length 2, a distance of 3
    /// lies 6 units from the start.
    /// </summary>
    public Vector3 CalculatePosition(float distance) => startPosition + direction * distance;
    public void SetCameraPosition(Vector3 position) { if (cameraContainer.Exists()) cameraContainer.Position = position; }
}
