namespace Brinewake.Core.Screens;

/// <summary>Covers and uncovers an area. A new fade continues from the current state of a running one, whose callback is dropped.</summary>
public abstract class AbstractFadeAnimation : Component
{
    Action? callback;

    public required Group canvasGroup;
    /// <summary>Seconds for a complete fade, and the delay before one that starts from rest.</summary>
    public float fadeTime = 1, fadeDelay;

    public abstract bool IsVisible { get; }
    public abstract void SetVisible(bool value);
    public abstract void FadeIn(Action? callback = null);
    public abstract void FadeOut(Action? callback = null);
    public abstract void SetValueManual(float value);

    protected void Expect(Action? callback) => this.callback = callback;

    protected void OnFadedIn() => Once.Call(ref callback);

    protected void OnFadedOut()
    {
        Object.Active = false;
        OnFadedIn();
    }
}
