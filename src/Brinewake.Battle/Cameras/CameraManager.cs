/*
 * Controls the camera's parent, position and direction, and the time scale, during scripted shots.
 * AttachToObject, FollowObject and FreezeCamera take the camera by setting IsNormalCamera to
 * false, at which BattleCamera pauses its own movement. OnFrame then carries out following and
 * focusing. RestoreCamera puts the camera back into container, at once or with tweens, and
 * InternalCameraRestore clears the flags and the slow motion.
 */
namespace Brinewake.Battle.Cameras;

/// <summary>Holds the battle's camera. A scripted shot may take it, follow something in slow motion, and must return it.</summary>
public sealed class CameraManager : SingletonBehaviour<CameraManager>
{
    const float FollowTimeScale = 0.5f, StopTimeScale = 0.7f, StopSeconds = 3;

    public required Camera cam;
    /// <summary>The camera's parent, where it normally sits at the origin, looking forward.</summary>
    public required SceneObject container;
    public float cameraMoveToPositionTime = 0.8f;
    public Curve cameraMoveToPositionCurve = new(new(0, 0), new(0.5f, 0.7f), new(1, 1)), cameraRotateToPositionCurve = new(new(0, 0), new(1, 1));

    SceneObject? followTarget, focusTarget;
    Vector3 followOffset, focusOffset;
    float followSpeed, targetFollowSpeed;
    bool isFolowing, isFocused;
    SceneObject CamTransform => cam.Object;

    public bool IsNormalCamera { get; private set; } = true;
    public Camera GetCamera() => cam;
    public SceneObject GetCameraContainer() => container;

    /// <summary>An interrupted shot must leave neither slow motion nor its camera to the next scene.</summary>
    protected override void Destroyed()
    {
        World.TimeScale = 1;
        // A shot may have moved the camera to World.Root, outside the container, so it is
        // destroyed explicitly.
        CamTransform.Destroy();
    }

    public void AttachToObject(SceneObject parent, Vector3 position)
    {
        CamTransform.MoveTo(parent);
        CamTransform.Position = position;
        IsNormalCamera = false;
    }

    public void FollowObject(SceneObject parent, Vector3 position)
    {
        (followTarget, followOffset) = (parent, position);
        CamTransform.MoveTo(World.Root);
        CamTransform.WorldPosition = parent.WorldPosition + position;
        LookWith(parent);
        (IsNormalCamera, isFolowing) = (false, true);
        followSpeed = targetFollowSpeed = 1;
        World.TimeScale = FollowTimeScale;
    }

    /// <summary>
    /// Takes only the yaw, so the target's pitch and roll do not tilt the picture.
    /// </summary>
    void LookWith(SceneObject target) => CamTransform.WorldRotation = Turning.FromYaw(Turning.Yaw(target.WorldRotation));

    public void SetFollowSpeed(float speed) => targetFollowSpeed = speed;

    /// <summary>
    /// Slows the following down and restores the camera 3 real seconds later; the changed time
    /// scale does not stretch the wait.
    /// </summary>
    public void SmoothStopAndRestore()
    {
        World.TimeScale = StopTimeScale;
        targetFollowSpeed = 0.1f;
        Run(RestoreLater());
    }

    IEnumerator<Wait> RestoreLater()
    {
        yield return Wait.RealSeconds(StopSeconds);
        RestoreCamera(false);
    }

    /// <summary>
    /// Keeps the camera's place in the world. Time scale and focus stay as they are until a
    /// restore.
    /// </summary>
    public void FreezeCamera()
    {
        CamTransform.MoveTo(World.Root, keepPlace: true);
        IsNormalCamera = isFolowing = false;
    }

    public void FocusOnObject(SceneObject target, Vector3 offset) => (focusTarget, focusOffset, isFocused) = (target, offset, true);

    protected override void OnFrame(float seconds)
    {
        if (isFolowing && followTarget.Exists())
        {
            // Covers a share of the gap, at most all of it, so the camera does not overshoot: 0.02
            // real seconds at speed 1 close 2%.
            CamTransform.WorldPosition +=
                (followTarget.WorldPosition + followOffset - CamTransform.WorldPosition) * Math.Clamp(World.RealSeconds * followSpeed, 0, 1);
            // Changes by five times the difference per second: from 1 towards 0.1, a step of 0.02
            // gives 0.91.
            followSpeed += seconds * 10 * ((followSpeed + targetFollowSpeed) / 2 - followSpeed);
            if (!isFocused) LookWith(followTarget);
        }
        // Comes after the move, so that the direction fits the new position.
        if (isFocused && focusTarget.Exists())
            CamTransform.WorldRotation = Turning.Along(focusTarget.WorldPosition + focusOffset - CamTransform.WorldPosition);
    }

    public void RestoreCamera(bool animate)
    {
        if (IsNormalCamera) return;
        // Keeping the place turns it into an offset from container, which the tweens then bring to
        // zero.
        CamTransform.MoveTo(container, keepPlace: true);
        if (animate)
        {
            // IsNormalCamera stays false until the tween ends, so BattleCamera does not interfere.
            AnimateCameraMoveToZero(InternalCameraRestore);
            return;
        }
        (CamTransform.Position, CamTransform.Rotation) = (Vector3.Zero, Quaternion.Identity);
        InternalCameraRestore();
    }

    public void InternalCameraRestore()
    {
        IsNormalCamera = true;
        isFolowing = isFocused = false;
        World.TimeScale = 1;
    }

    public void AnimateCameraMoveToZero(Action? callback)
    {
        var (place, turn) = (CamTransform.Position, CamTransform.Rotation);
        Tween(0, 1, cameraMoveToPositionTime,
            t => CamTransform.Position = Vector3.Lerp(place, Vector3.Zero, cameraMoveToPositionCurve.At(t))).Sparing();
        // Both tweens last equally long, so the callback hangs on this one alone and runs once.
        Tween(0, 1, cameraMoveToPositionTime,
            t => CamTransform.Rotation = Quaternion.Slerp(turn, Quaternion.Identity, cameraRotateToPositionCurve.At(t)))
            .Sparing().Then(() => callback?.Invoke());
    }
}
