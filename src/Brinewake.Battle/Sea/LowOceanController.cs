namespace Brinewake.Battle.Sea;

/// <summary>Keeps the sea below whatever the camera follows.</summary>
public sealed class LowOceanController : Component
{
    const float checkTime = 0.3f;

    public Model? oceanRenderer;
    SceneObject? targetTransform;
    Routine? updateRoutine;
    Matrix3x2 course = Matrix3x2.Identity;

    public void Init(SceneObject target)
    {
        targetTransform = target;
        updateRoutine ??= Run(Follow());
    }

    IEnumerator<Wait> Follow()
    {
        while (true)
        {
            if (!targetTransform.Exists())
            {
                targetTransform = BattleLogic.DoesInstanceExist() ? BattleLogic.Instance.movementController?.CameraContainer : null;
                yield return Wait.Frame;
                continue;
            }
            Object.WorldPosition = targetTransform.WorldPosition;
            yield return Wait.Seconds(checkTime);
        }
    }

    /// <summary>
    /// Turns the water below the ships, so that they seem to change course. If they really did, other waves would lift them, and the battle would end
    /// differently.
    /// </summary>
    public void Steer(float degrees)
    {
        if (oceanRenderer == null || !targetTransform.Exists()) return;
        var middle = new Vector2(-targetTransform.WorldPosition.X, targetTransform.WorldPosition.Z);
        var below = Vector2.Transform(middle, course);
        course *= Matrix3x2.CreateRotation(degrees * (MathF.PI / 180));
        course.Translation += below - Vector2.Transform(middle, course);
        var values = oceanRenderer.Values;
        (values["_CourseCosine"], values["_CourseSine"], values["_CourseX"], values["_CourseZ"]) = (course.M11, course.M12, course.M31, course.M32);
    }

    /// <summary>A fort does not move, so the water flows past it from one side.</summary>
    public void SetupDirectionForFort(bool isPlayer)
    {
        oceanRenderer ??= Object.Find<Model>();
        if (oceanRenderer == null)
        {
            World.Log.Warn("oceanRenderer is empty");
            return;
        }
        var values = oceanRenderer.Values;
        values["_OceanRotation"] = isPlayer ? 270 : 90;
        values["_MainRotation"] = isPlayer ? 180 : 90;
        values["_MainSpeed"] = 0.015f;
        values["_SecondRotation"] = isPlayer ? 45 : 225;
        values["_SecondSpeed"] = 0.01f;
    }
}
