namespace Brinewake.Battle.Spare;

/// <summary>Removes debug displays from the interface unless they are enabled.</summary>
public sealed class DebuffDebugger : Component
{
    public SceneObject[] gameObjectsToDestroy = [];

    protected override void OnCreated()
    {
        if (GameParameters.DebuffDebugUI) return;
        foreach (var view in gameObjectsToDestroy) view.Destroy();
    }
}
