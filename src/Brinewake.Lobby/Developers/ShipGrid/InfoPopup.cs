/*
 * Shows one message at a time on a coloured background, keeps it for fadeOutDelay seconds and then
 * fades it out over fadeOutTime. Show starts the FadeOut routine, which starts the tween and ends
 * in Hide.
 */
namespace Brinewake.Lobby.Developers.ShipGrid;

/// <summary>Reports success or failure, and fades.</summary>
public sealed class InfoPopup : Component
{
    Routine? fading;
    Tween? fade;

    public required Text message;
    public required Group canvasGroup;
    public required Rect background;
    public float fadeOutTime = 0.6f, fadeOutDelay = 4;
    /// <summary>Names of backgrounds in the theme.</summary>
    public PaintKey infoColor = "disc.green", errorColor = "disc.enemy";

    protected override void OnCreated() => Hide();

    public void ShowInfo(string message) => Show(message, infoColor);
    public void ShowError(string message) => Show(message, errorColor);

    void Show(string text, string paint)
    {
        // Stops the routine and tween of the previous message, which would otherwise fade or hide
        // the new one too early.
        Hide();
        (message.Value, background.Paint, canvasGroup.Alpha) = (text, paint, 1);
        fading = Run(FadeOut());
    }

    IEnumerator<Wait> FadeOut()
    {
        yield return Wait.Seconds(fadeOutDelay);
        fade = Tween(1, 0, fadeOutTime, alpha => canvasGroup.Alpha = alpha);
        yield return Wait.Seconds(fadeOutTime);
        Hide();
    }

    public void Hide()
    {
        fade?.Stop();
        (canvasGroup.Alpha, background.Paint) = (0, "#000000");
        fading?.Stop();
        (fade, fading) = (null, null);
    }
}
