/*
 * Links the pause controls to the sound settings and to two callbacks given by the owner. Init
 * stores the callbacks and sets the sliders to the current volumes; slider changes go straight to
 * Settings, which is saved when the dialog is destroyed.
 */
namespace Brinewake.Presentation.Hud;

/// <summary>The pause: volumes, surrender, and back to the fight.</summary>
public sealed class BattleSettingsDialog : Component
{
    public Slider? musicVolumeSlider, soundVolumeSlider;
    public required Button surrenderButton;

    /// <summary>
    /// Null until Init has run, and until then both buttons do nothing.
    /// </summary>
    Action? continueButtonAction, surrenderButtonAction;

    public bool IsActive => Object.InUse;

    /// <summary>
    /// Decided once, at creation: surrender stays locked until the tutorial battles are passed.
    /// </summary>
    protected override void OnCreated() => surrenderButton.Interactable = UserProfile.IsTutorialBattlesPassed();
    protected override void OnDestroyed() => Settings.Instance.Save();

    public void Init(Action continueButtonAction, Action surrenderButtonAction)
    {
        (this.continueButtonAction, this.surrenderButtonAction) = (continueButtonAction, surrenderButtonAction);
        // Either slider may be missing from the layout.
        if (musicVolumeSlider != null) musicVolumeSlider.Value = Settings.Instance.Music;
        if (soundVolumeSlider != null) soundVolumeSlider.Value = Settings.Instance.Sound;
    }

    public void SetActive(bool value) => Object.Active = value;
    /// <summary>
    /// The click only calls back; the dialog stays open unless the owner hides it through
    /// SetActive.
    /// </summary>
    public void OnContinueButtonClick() => continueButtonAction?.Invoke();
    public void OnSurrenderButtonClick() => surrenderButtonAction?.Invoke();
    public void OnMusicVolumeChanged(float value) => Settings.Instance.SetMusic(value);
    public void OnSoundVolumeChanged(float value) => Settings.Instance.SetSound(value);
}
