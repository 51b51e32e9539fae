namespace Brinewake.Lobby.Pointers;

/// <summary>A soft sound for a click that hits nothing. Silent on the equipment screen, where such clicks are frequent.</summary>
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
