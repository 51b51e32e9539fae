namespace Brinewake.Battle.Effects;

/// <summary>Makes the first copies of what flies and bursts in every battle before it begins.</summary>
public sealed class PoolableObjectsPreloader : Component
{
    public Template<SceneObject>[] objs = [];

    protected override void OnStarted()
    {
        foreach (var one in objs) ObjectPool.Prepare(one);
    }
}
