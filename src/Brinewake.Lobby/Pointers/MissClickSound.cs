namespace Brinewake.Lobby.Pointers;

/// <summary>A soft answer to a press on nothing. At the deck, where the player presses all the time, it would only disturb.</summary>
public sealed class MissClickSound : Component
{
    DialogController dialogController = null!;
    IAudioService? audioPlayer;

    void Construct(DialogController dialogController, IAudioService? audioPlayer) =>
        (this.dialogController, this.audioPlayer) = (dialogController, audioPlayer);

    protected override void OnFrame(float seconds)
    {
        if (World.Ui.MissedThisFrame && (dialogController.CurrentDialog != null || LobbyUI.Instance.CurrentScreen != LobbyScreen.Equipment))
            audioPlayer?.Play("miss_click");
    }
}
