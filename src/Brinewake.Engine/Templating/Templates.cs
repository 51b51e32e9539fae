namespace Brinewake.Engine.Templating;

/// <summary>Copies templates into its world. All worlds share the content, so each file is read only once.</summary>
public sealed class Templates(World world)
{
    public Content Content { get; set; } = Content.Empty;

    public SceneObject Copy(string key, SceneObject parent) => Content.Plan(key).Copy(world, this, parent);

    /// <summary>The Template&lt;T&gt; for a key, if there is such a file and its root has a T.</summary>
    public object? Find(string key, Type template)
    {
        if (!Content.Has(key)) return null;
        var carried = template.GetGenericArguments()[0];
        var fits = carried == typeof(SceneObject) || Content.Plan(key).Objects[0].Components.Any(one => carried.IsAssignableFrom(one.Kind.Type));
        return fits ? Activator.CreateInstance(template, this, key) : null;
    }

    public T Copy<T>(string key, SceneObject parent) where T : class =>
        Copy(key, parent).Find<T>() ?? throw new InvalidOperationException($"'{key}' has no {typeof(T).Name}");
}
