namespace Brinewake.Engine.Templating;

/// <summary>The compiled template files of one content folder. Compiled once a process, shared by all worlds.</summary>
public sealed class Templates(World world)
{
    public Content Content { get; set; } = Content.Empty;

    public SceneObject Copy(string key, SceneObject parent) => Content.Plan(key).Copy(world, this, parent);
    public T Copy<T>(string key, SceneObject parent) where T : class =>
        Copy(key, parent).Find<T>() ?? throw new InvalidOperationException($"'{key}' has no {typeof(T).Name}");
}
