/*
 * Shows one message at a time, and a new one replaces the last. Show resets through Close, fills
 * the label and starts a delayed fade, which ends in Close again. The blur service, if active, is
 * told about the object.
 */
namespace Brinewake.Lobby.Windows;

/// <summary>A line of text that says why something is not possible, and fades out by itself.</summary>
public sealed class PopupFadeMessage : Component, ISceneService
{
    IAudioService? audioPlayer;
    BlurService? blurService;
    Tween? fading;

    public required Group canvas;
    public required Text label;
    public float fadeOutDelay = 1, fadeOutTime = 1;

    void Construct(IAudioService? audioPlayer, BlurService? blurService) => (this.audioPlayer, this.blurService) = (audioPlayer, blurService);

    protected override void OnCreated() => Object.Active = false;

    /// <param name="text">The text id.</param>
    public void Show(string text, params object[] parameters)
    {
        // Stops the earlier fade, which would otherwise go on dimming the new text and then hide
        // it.
        Close();
        if (blurService is { IsActive: true }) blurService.ShowAdditionalObject(Object);
        label.Show(text, parameters);
        canvas.Alpha = 1;
        Object.Active = true;
        // With the defaults the text stays opaque for one second and fades during the next, even
        // while the game is paused.
        fading = Tween(1, 0, fadeOutTime, alpha => canvas.Alpha = alpha).InRealTime().Delay(fadeOutDelay).Then(Close);
        audioPlayer?.Play("action_denial");
    }

    public void Close()
    {
        fading?.Stop();
        Object.Active = false;
        blurService?.HideAdditionalObject(Object);
    }
}
