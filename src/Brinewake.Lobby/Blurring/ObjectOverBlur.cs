namespace Brinewake.Lobby.Blurring;

/// <summary>An object that has been lifted above the blur, and where it belongs.</summary>
public sealed class ObjectOverBlur(SceneObject gameObject, bool setOriginalIndex = false)
{
    readonly SceneObject originalParent = gameObject.Parent!;
    readonly int originalSiblingIndex = gameObject.Index;

    public SceneObject gameObject { get; } = gameObject;

    public void SetParent(SceneObject parent) => gameObject.MoveTo(parent);
    public void SetAsLastSibling() => gameObject.Index = int.MaxValue;

    public void ReturnToOriginalPlace()
    {
        // Either may have ended with its dialog or screen.
        if (!gameObject.Exists() || !originalParent.Exists()) return;
        gameObject.MoveTo(originalParent);
        if (setOriginalIndex) gameObject.Index = originalSiblingIndex;
    }
}
