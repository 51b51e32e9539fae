namespace Brinewake.Battle.Effects;

/// <summary>Creates the first copies of common projectiles and effects before the battle begins.</summary>
public sealed class PoolableObjectsPreloader : Component
{
    public Template<SceneObject>[] objs = [];

    protected override void OnStarted()
    {
        foreach (var one in objs) ObjectPool.Prepare(one);
    }

    /// <summary>Unused projectiles would keep the battle of their last shot in memory.</summary>
    protected override void OnDestroyed() => ObjectPool.Clear();
}
