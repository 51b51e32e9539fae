/*
 * Keeps the shown objects on a stack above one shared blur canvas. Showing pushes an object and
 * hiding pops the latest, so calls must come in pairs; the canvas goes dark only when the stack is
 * empty.
 */
namespace Brinewake.Lobby;

public enum BlurSettings { Default, Dialogs, Battle }

/// <summary>Shows one thing at a time above a blurred picture of all the rest.</summary>
public sealed class BlurService : Component, ISceneService
{
    public required SceneObject blurCanvas;
    readonly Stack<SceneObject> shown = [];

    public bool IsActive => shown.Count > 0;

    public void ShowObject(SceneObject obj, Action? onShowCallback, bool blurIsNeedPlay, bool fadeIn, BlurSettings blurSettings)
    {
        blurCanvas.Active = true;
        shown.Push(obj);
        obj.Active = true;
        onShowCallback?.Invoke();
    }

    public void HideCurrentObject(bool hideWithLastObject)
    {
        // An object destroyed meanwhile is still popped, or the count would never reach zero.
        if (shown.TryPop(out var last) && last.Exists()) last.Active = false;
        if (shown.Count == 0) blurCanvas.Active = false;
    }
}
