/*
 * Shows the injected settings in sliders and dropdowns and writes changes straight back to the
 * same object. Construct must have supplied the settings before OnCreated reads them. The handlers
 * store a new value at once, so closing the dialog takes nothing back.
 */
namespace Brinewake.Engine.Tests.Samples;

public sealed class SettingsDialog : Dialog
{
    public required Slider MusicVolumeSlider, SoundVolumeSlider;
    public required Dropdown LanguagesSelector, QualityLevelSelector, FpsSelector;
    public Dropdown? OceanSelector;
    public SocialAuthorizationButton[] SignInButtons = [];
    Settings settings = null!;

    void Construct(Settings settings) => this.settings = settings;

    protected override void OnCreated()
    {
        // The number is the chosen position, so the default Quality of 2 selects "quality_high".
        QualityLevelSelector.Fill(["quality_low", "quality_medium", "quality_high", "quality_ultra"], settings.Quality);
        LanguagesSelector.Fill(["lang_selector_en", "lang_selector_ru"], settings.Language);
        FpsSelector.Fill(["fps_optimal", "30", "60", "120"], settings.FpsLimit);
        MusicVolumeSlider.Value = settings.Music;
        SoundVolumeSlider.Value = settings.Sound;
    }

    public void OnQualityLevelChanged(int value) => settings.Quality = value;
    public void OnLanguageChanged(int value) => settings.Language = value;
    /// <summary>
    /// Stores the position and not the rate: choosing "60" stores 2.
    /// </summary>
    public void OnFpsLimitChanged(int value) => settings.FpsLimit = value;
    public void OnMusicVolumeChanged(float value) => settings.Music = value;
    public void OnSoundVolumeChanged(float value) => settings.Sound = value;
    public void OnDiscordClick() { }
    public void OnFeedbackClick() => World.Log.Error("There is no feedback dialog yet");
}
