namespace Brinewake.Engine.Tree;

/// <summary>Reuses copies of a template, which keep their fields as they were.</summary>
public sealed class Pool<T>(Template<T> template, SceneObject store) where T : Component
{
    readonly Stack<T> free = [];
    public T Take(SceneObject parent)
    {
        if (!free.TryPop(out var one)) return template.Copy(parent);
        one.Object.MoveTo(parent);
        one.Object.Active = true;
        return one;
    }
    public void Return(T one)
    {
        one.Object.Active = false;
        one.Object.MoveTo(store);
        free.Push(one);
    }
}
