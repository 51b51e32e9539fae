/*
 * Shows or hides a covering group, either at once through Enable and Disable or by a fade that
 * calls back when done. Each way first stops the tween still running, so two never pull at the
 * same alpha.
 */
namespace Brinewake.Lobby;

/// <summary>Covers the screen while one scene gives way to another.</summary>
public sealed class LoadingCurtain : Component
{
    public required Group group;
    public float fadeTime = 0.3f;

    public bool IsVisible => Object.InUse && group.Alpha > 0;

    public void Enable() => Show(1);
    public void Disable() => Show(0);

    void Show(float alpha)
    {
        World.Tweens.Stop(this);
        group.Alpha = alpha;
        Object.Active = alpha > 0;
    }

    public void FadeIn(Action? callback)
    {
        Object.Active = true;
        Fade(1, callback);
    }

    public void FadeOut(Action? callback)
    {
        // Nothing to fade, so the callback runs immediately.
        if (!IsVisible) callback?.Invoke();
        else Fade(0, () =>
        {
            Object.Active = false;
            callback?.Invoke();
        });
    }

    void Fade(float to, Action? callback)
    {
        World.Tweens.Stop(this);
        // Time shrinks with the distance left: from alpha 0.5 to 0 takes 0.15 of the default 0.3
        // seconds.
        Tween(group.Alpha, to, fadeTime * MathF.Abs(to - group.Alpha), value => group.Alpha = value).InRealTime().Then(() => callback?.Invoke());
    }
}
