/*
 * Shows one message at a time: Show makes it opaque and starts a delayed fade, whose end calls
 * Close to hide the object again.
 */
namespace Brinewake.Lobby.Overlays;

/// <summary>One line that tells why something is not possible, and fades by itself.</summary>
public sealed class PopupFadeMessage : Component, ISceneService
{
    IAudioService? audioPlayer;
    Tween? fading;

    public required Group canvas;
    public required Text label;
    public float fadeOutDelay = 1, fadeOutTime = 1;

    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    protected override void OnCreated() => Object.Active = false;

    /// <param name="text">A text's key.</param>
    public void Show(string text)
    {
        // Stops a fade still running from the last message, which would otherwise dim and close
        // the new one early.
        Close();
        label.Key = text;
        canvas.Alpha = 1;
        Object.Active = true;
        // With the default values the line stays opaque for 1 second, fades for 1 more and is then
        // hidden.
        fading = Tween(1, 0, fadeOutTime, alpha => canvas.Alpha = alpha).InRealTime().Delay(fadeOutDelay).Then(Close);
        audioPlayer?.Play("action_denial");
    }

    public void Close()
    {
        fading?.Stop();
        Object.Active = false;
    }
}
