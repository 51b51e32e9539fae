namespace Brinewake.Core.Loading;

/// <summary>A factory for templates, which can also create copies.</summary>
public abstract class AbstractTemplatesFactory<T> : AbstractResourcesFactory<Template<T>> where T : class
{
    /// <summary>Whether the template exists.</summary>
    public bool Has(string id) => World.Templates.Content.Has(GetResourcePath(id));

    public T CreateAsset(string id, SceneObject parent) =>
        (GetOriginalAsset(id) ?? throw new InvalidOperationException($"Nothing to copy at {GetResourcePath(id)}")).Copy(parent);

    public void CreateAssetAsync(string id, SceneObject parent, Action<T>? callback = null) => GetOriginalAssetAsync(id, template =>
    {
        // The parent may have been destroyed in the meantime.
        if (!parent.Exists()) return;
        var copy = template.Copy(parent);
        callback?.Invoke(copy);
    });
}
