namespace Brinewake.Core.Screens;

/// <summary>Hides the screen while another screen or scene loads.</summary>
public sealed class LoadingCurtain : Component, ISceneService
{
    public required AbstractFadeAnimation fadeAnimation;

    public bool IsVisible => fadeAnimation.IsVisible;
    public void Enable() => fadeAnimation.SetVisible(true);
    public void Disable() => fadeAnimation.SetVisible(false);
    public void FadeIn(Action? callback = null) => fadeAnimation.FadeIn(callback);

    /// <summary>If the curtain is not visible, calls back at once.</summary>
    public void FadeOut(Action? callback = null)
    {
        if (IsVisible) fadeAnimation.FadeOut(callback);
        else callback?.Invoke();
    }
}
