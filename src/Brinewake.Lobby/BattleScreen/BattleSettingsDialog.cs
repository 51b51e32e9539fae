/*
 * Connects the pause menu's sliders and buttons to the audio settings and to two actions supplied
 * by the owner. Init stores the actions and loads the slider positions; slider changes go to the
 * settings at once, but Save runs only when the dialog is destroyed.
 */
namespace Brinewake.Lobby.BattleScreen;

/// <summary>The pause menu: volumes, surrender and continue.</summary>
public sealed class BattleSettingsDialog : Component
{
    public Slider? musicVolumeSlider, soundVolumeSlider;
    public required Button surrenderButton;

    /// <summary>Null in battles without a window.</summary>
    Settings? settings;
    IAudioService? audioPlayer;
    Action? continueButtonAction, surrenderButtonAction;

    void Construct(Settings? settings, IAudioService? audioPlayer) => (this.settings, this.audioPlayer) = (settings, audioPlayer);

    public bool IsActive => Object.InUse;

    protected override void OnCreated()
    {
        surrenderButton.Interactable = UserProfile.IsTutorialBattlesPassed();
        // Plays a sound on release so that the player hears the chosen volume.
        if (soundVolumeSlider != null) soundVolumeSlider.Released += () => audioPlayer?.Play("button_common");
    }

    protected override void OnDestroyed() => settings?.Save();

    public void Init(Action continueButtonAction, Action surrenderButtonAction)
    {
        (this.continueButtonAction, this.surrenderButtonAction) = (continueButtonAction, surrenderButtonAction);
        // Without settings the sliders keep their positions, while the buttons already work
        // because the actions are stored above.
        if (settings == null) return;
        if (musicVolumeSlider != null) musicVolumeSlider.Value = settings.Music;
        if (soundVolumeSlider != null) soundVolumeSlider.Value = settings.Sound;
    }

    public void SetActive(bool value) => Object.Active = value;
    public void OnContinueButtonClick() => continueButtonAction?.Invoke();
    public void OnSurrenderButtonClick() => surrenderButtonAction?.Invoke();
    public void OnMusicVolumeChanged(float value) => settings?.SetMusic(value);
    public void OnSoundVolumeChanged(float value) => settings?.SetSound(value);
}
