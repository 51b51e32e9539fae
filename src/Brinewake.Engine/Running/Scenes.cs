namespace Brinewake.Engine.Running;

/// <summary>A scene is a template below the root, named like its file. Loading one ends the others, unless it is loaded beside them.</summary>
public sealed class Scenes(World world)
{
    public List<SceneObject> Open { get; } = [];

    /// <param name="failed">Called instead of "opened" when there is no such scene or its file has faults. What is open stays.</param>
    public void Load(string key, bool beside = false, Action<SceneObject>? opened = null, Action<Exception>? failed = null) => world.AfterTick(() =>
    {
        try { world.Templates.Content.Plan(key); }
        catch (Exception fault) when (failed != null)
        {
            failed(fault);
            return;
        }
        if (!beside) Open.ForEach(scene => scene.Destroy());
        Open.RemoveAll(scene => scene.Destroyed);
        var scene = world.Templates.Copy(key, world.Root);
        scene.Name = Path.GetFileName(key);
        Open.Add(scene);
        opened?.Invoke(scene);
    });
}
