namespace Brinewake.Engine.Templating;

/// <summary>A template file whose root has a T; the type of fields such as "rowTemplate".</summary>
public sealed class Template<T>(Templates store, string key) where T : class
{
    public string Key => key;
    public T Copy(SceneObject parent) => (T)store.Copy(key, parent).Get(typeof(T))!;
}
