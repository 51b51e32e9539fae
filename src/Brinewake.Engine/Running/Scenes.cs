namespace Brinewake.Engine.Running;

/// <summary>A scene is a template below the root. Opening one ends the others, unless it comes beside them.</summary>
public sealed class Scenes(World world)
{
    public List<SceneObject> Open { get; } = [];

    public void Load(string key, bool beside = false, Action<SceneObject>? opened = null) => world.AfterTick(() =>
    {
        if (!beside) Open.ForEach(scene => scene.Destroy());
        Open.RemoveAll(scene => scene.Destroyed);
        Open.Add(world.Templates.Copy(key, world.Root));
        opened?.Invoke(Open[^1]);
    });
}
