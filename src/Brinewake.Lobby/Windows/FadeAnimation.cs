/*
 * Runs one opacity tween at a time on the canvas group. Both directions register their callback,
 * switch input blocking at once and pass their end handler to Fade. Fade starts from the current
 * opacity, so a reversal does not jump.
 */
namespace Brinewake.Lobby.Windows;

/// <summary>Fades by changing the opacity, even while the game is paused.</summary>
public class FadeAnimation : AbstractFadeAnimation
{
    Tween? fading;

    public override bool IsVisible => Object.InUse;

    public override void SetVisible(bool value)
    {
        fading?.Stop();
        canvasGroup.Alpha = value ? 1 : 0;
        Object.Active = value;
    }

    public override void FadeIn(Action? callback = null)
    {
        Expect(callback);
        canvasGroup.Blocks = true;
        if (!IsVisible) SetValueManual(0);
        Object.Active = true;
        Fade(to: 1, OnFadedIn);
    }

    public override void FadeOut(Action? callback = null)
    {
        Expect(callback);
        canvasGroup.Blocks = false;
        Fade(to: 0, OnFadedOut);
    }

    void Fade(float to, Action end)
    {
        fading?.Stop();
        var delay = canvasGroup.Alpha == 1 - to ? fadeDelay : 0;
        // The time shrinks with the distance left: from 0.25 to 1 takes three quarters of
        // fadeTime, without the delay.
        fading = Tween(canvasGroup.Alpha, to, fadeTime * MathF.Abs(to - canvasGroup.Alpha), SetValueManual).InRealTime().Delay(delay).Then(end);
    }

    public override void SetValueManual(float value) => canvasGroup.Alpha = value;
}
