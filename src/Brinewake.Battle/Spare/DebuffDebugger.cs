namespace Brinewake.Battle.Spare;

/// <summary>Takes developers' views out of the interface unless they are wanted.</summary>
public sealed class DebuffDebugger : Component
{
    public SceneObject[] gameObjectsToDestroy = [];

    protected override void OnCreated()
    {
        if (GameParameters.DebuffDebugUI) return;
        foreach (var view in gameObjectsToDestroy) view.Destroy();
    }
}
