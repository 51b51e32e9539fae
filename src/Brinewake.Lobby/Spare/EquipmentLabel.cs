/*
 * Each enabling restarts a chain of fade in, pause and fade out on canvasGroup.
 */
namespace Brinewake.Lobby.Spare;

/// <summary>A label that appears for a moment whenever it is enabled.</summary>
public sealed class EquipmentLabel : Component
{
    const float FadeSeconds = 0.5f;

    Tween? fading;

    public required Group canvasGroup;
    public float interval = 2;

    protected override void OnEnabled()
    {
        fading?.Stop();
        // The callback stores the fade out in the same field, so OnDisabled stops whichever phase
        // is running.
        fading = Fade(0, 1).Then(() => fading = Fade(1, 0).Delay(interval));
    }

    protected override void OnDisabled() => fading?.Stop();

    Tween Fade(float from, float to) => Tween(from, to, FadeSeconds, alpha => canvasGroup.Alpha = alpha);
}
