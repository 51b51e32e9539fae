/*
 * Flies a camera to a target by tweening its position and rotation along two curves. The overloads
 * end in one method, which starts a tween for the movement and, if needed, a second one that only
 * times the callback. Call SaveCameraState before SmoothTransactionToSavedState, or the camera
 * flies to the zero position with no rotation.
 */
namespace Brinewake.Lobby.Campaign.Map;

/// <summary>Moves a camera to another position and rotation, and back.</summary>
public sealed class CampaignRegionCameraController : Component
{
    Vector3 savedPosition;
    Quaternion savedRotation = Quaternion.Identity;
    Tween? waiting;

    public required Camera viewCamera;
    public Curve moveCurve = new(new(0, 0), new(1, 1)), rotateCurve = new(new(0, 0), new(1, 1));

    public bool CanBeRotated { get; set; } = true;

    SceneObject Eye => viewCamera.Object;

    /// <summary>
    /// Only the target's position is used, not its rotation: the camera ends up facing along the
    /// line from its present place to the target.
    /// </summary>
    public void SmoothTransaction(SceneObject toTransform, float time, Action? callback, float callbackCallTime) =>
        SmoothTransaction(callback, toTransform.WorldPosition, Turning.Along(toTransform.WorldPosition - Eye.WorldPosition), time, callbackCallTime);

    /// <param name="callbackCallTime">Seconds until the callback, at most until the movement ends; called at once if not positive.</param>
    public void SmoothTransaction(Action? callback, Vector3 toPosition, Quaternion toRotation, float time, float callbackCallTime)
    {
        var (fromPosition, fromRotation) = (Eye.WorldPosition, Eye.WorldRotation);
        // With a time of 2, a callbackCallTime of 3 gives a delay of 2, and 0 calls back before
        // the movement's tween is created.
        var delay = Math.Min(time, callbackCallTime);
        // An empty tween serves as the timer. It is kept apart from the movement so that
        // CancelTransition can stop it alone.
        if (callback != null && delay > 0) waiting = Tween(0, 1, delay, _ => { }).Then(callback);
        else callback?.Invoke();
        Tween(0, 1, time, way =>
        {
            // Clamped, so a curve that swings outside 0 to 1 cannot carry the camera past either
            // end.
            Eye.WorldPosition = Vector3.Lerp(fromPosition, toPosition, Math.Clamp(moveCurve.At(way), 0, 1));
            Eye.WorldRotation = Quaternion.Lerp(fromRotation, toRotation, Math.Clamp(rotateCurve.At(way), 0, 1));
        });
    }

    public void SaveCameraState() => (savedPosition, savedRotation) = (Eye.WorldPosition, Eye.WorldRotation);
    public void SmoothTransactionToSavedState(float time, Action? callback, float callbackCallTime) =>
        SmoothTransaction(callback, savedPosition, savedRotation, time, callbackCallTime);
    /// <summary>Cancels the callback, but not the movement.</summary>
    public void CancelTransition() => waiting?.Stop();
}
