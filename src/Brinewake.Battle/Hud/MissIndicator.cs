/*
 * Plays a short rising animation whenever the object is enabled, then switches the object off.
 */
namespace Brinewake.Battle.Hud;

/// <summary>A sign that disappears when its animation ends.</summary>
public sealed class MissIndicator : Component
{
    public float showTime = 0.9f, rise = 26;
    public required Group group;

    protected override void OnEnabled()
    {
        // An earlier run left going would switch the sign off too soon.
        World.Tweens.Stop(this);
        Tween(0, 1, showTime, Move).Then(() => Object.Active = false);
    }

    void Move(float t)
    {
        Rect.Offset = new(0, rise * Ease.OutQuad(t));
        // Opaque until t = 2/3, then fading: at t = 0.9 the alpha is 0.3.
        group.Alpha = Math.Min(1, 3 * (1 - t));
        Object.Scale = new(t < 0.15f ? float.Lerp(0.6f, 1.15f, t / 0.15f) : float.Lerp(1.15f, 1, Math.Min(1, (t - 0.15f) * 6)));
    }
}
