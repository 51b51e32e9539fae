namespace Brinewake.Lobby.Blurring;

/// <summary>An object raised above the blur, with its original place in the tree.</summary>
public sealed class ObjectOverBlur(SceneObject gameObject, bool setOriginalIndex = false)
{
    readonly SceneObject originalParent = gameObject.Parent!;
    readonly int originalSiblingIndex = gameObject.Index;

    public SceneObject gameObject { get; } = gameObject;

    public void SetParent(SceneObject parent) => gameObject.MoveTo(parent);
    public void SetAsLastSibling() => gameObject.Index = int.MaxValue;

    public void ReturnToOriginalPlace()
    {
        // Both may have been destroyed with their dialog or screen.
        if (!gameObject.Exists() || !originalParent.Exists()) return;
        // A closed window is no longer laid out, but it is still seen while it fades.
        gameObject.MoveTo(originalParent, keepPlace: true);
        if (setOriginalIndex) gameObject.Index = originalSiblingIndex;
    }
}
