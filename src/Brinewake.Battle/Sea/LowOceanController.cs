namespace Brinewake.Battle.Sea;

/// <summary>Keeps the sea below whatever the camera follows.</summary>
public sealed class LowOceanController : Component
{
    const float checkTime = 0.3f;

    public Model? oceanRenderer;
    SceneObject? targetTransform;
    Routine? updateRoutine;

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
