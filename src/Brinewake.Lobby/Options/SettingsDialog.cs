/*
 * Connects the controls to Settings: Init fills them from the current values, the change handlers
 * write new values back, and Deactivate saves. The interface size is an exception, as it is held
 * in the size field and applied after a short pause or on closing. The window mode can also change
 * by a key, so its dropdown is filled again whenever World.Display reports that key.
 */
namespace Brinewake.Lobby.Options;

/// <summary>The settings dialog. Changes take effect at once and are saved when it closes.</summary>
public sealed class SettingsDialog : WindowDialog
{
    const float SmallestSize = SettingsData.SmallestInterface, SizeStep = 0.05f, SizeDelay = 0.7f;
    /// <summary>
    /// Rounded, because a float division can end just below a whole number. The 1 counts the
    /// smallest size itself: a range of 0.5 has 10 steps and therefore 11 sizes.
    /// </summary>
    static readonly int sizesCount = (int)MathF.Round((SettingsData.LargestInterface - SmallestSize) / SizeStep) + 1;

    Settings settings = null!;
    float size;
    Routine? resizing;

    public required Slider musicVolumeSlider, soundVolumeSlider;
    public required Text musicVolume, soundVolume;
    public required CustomDropdown languagesSelector, windowSelector, qualityLevelSelector, fpsSelector;
    public required Selector sizeSelector;
    public required Toggle movementSwitch, quietSwitch;
    public SocialAuthorizationButton[] signInButtons = [];
    /// <summary>Contains the sign-in buttons, if there are any.</summary>
    public SceneObject? signInRow;
    public required Button communityButton, socialPageButton;

    void Construct(Settings settings) => this.settings = settings;

    protected override void OnCreated()
    {
        musicVolumeSlider.Changed += OnMusicVolumeChanged;
        soundVolumeSlider.Changed += OnSoundVolumeChanged;
        // Played on release, when the new volume has already been set, so the player hears how
        // loud it is.
        soundVolumeSlider.Released += () => AudioPlayer?.Play("button_common");
        World.Display.ModeKeyPressed += ShowWindowMode;
    }

    /// <summary>
    /// The event belongs to World.Display and not to this dialog, so a handler left there would
    /// still be called after the dialog is destroyed.
    /// </summary>
    protected override void OnDestroyed() => World.Display.ModeKeyPressed -= ShowWindowMode;

    public override void Init(object? obj, Action onInitComplete)
    {
        // The enum value serves as the position in the list, and OnQualityLevelChanged casts the
        // position back. The available levels must therefore be listed in enum order from 0
        // without gaps; the same holds for the FPS limits below.
        qualityLevelSelector.Init(OnQualityLevelChanged, Settings.GetAvailableQualityLevels(), (int)settings.Quality);
        LanguageSelector.Fill(languagesSelector, settings);
        fpsSelector.Init(OnFpsLimitChanged, Settings.GetAvailableFPS(), (int)settings.FPS);
        ShowWindowMode();
        size = settings.InterfaceSize;
        // Position 0 is the smallest size and each step adds 5 percentage points, so position 2
        // reads 10 points more than position 0. The selected position is the reverse calculation,
        // rounded to the nearest step.
        sizeSelector.Init(OnSizeChanged, [.. Enumerable.Range(0, sizesCount).Select(step => $"{100 * (SmallestSize + step * SizeStep):0}%")],
            (int)MathF.Round((size - SmallestSize) / SizeStep));
        (musicVolumeSlider.Value, soundVolumeSlider.Value) = (settings.Music, settings.Sound);
        ShowVolumes();
        SetupSignIn();
        // The link is a localized text, and the button is hidden if the display cannot open it.
        communityButton.Object.Active = Display.CanOpen(Localization.Instance.Get("discord_server_link"));
        socialPageButton.Object.Active = Display.CanOpen(Localization.Instance.Get("facebook_page_link"));
        (movementSwitch.Value, quietSwitch.Value) = (settings.ReduceMovement, settings.QuietBehind);
        base.Init(obj, onInitComplete);
    }

    void SetupSignIn()
    {
        var isPending = !ServerConnection.Instance.NeedAwaitSocialNetwork && ServerConnection.Instance.NeedSocialAuthorization;
        foreach (var button in signInButtons)
        {
            button.Setup();
            // Has to follow Setup, which sets the text and the clickable state anew and would end
            // the waiting display.
            if (isPending) button.SetAwaitSocialAuthorization();
        }
        // Setup hides the buttons without a provider, so the row can be judged only after the
        // loop. It disappears if no button is left.
        if (signInRow != null) signInRow.Active = Array.Exists(signInButtons, button => button.Object.Active);
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.ShowExperiencePanel(false);
        TopDataPanel.ShowRightPanel(false);
    }

    public override void Deactivate()
    {
        // A size chosen less than SizeDelay ago has not been applied by Resize yet, so it is
        // applied here before saving.
        settings.SetInterfaceSize(size);
        settings.Save();
        base.Deactivate();
    }

    public void OnQualityLevelChanged(int value) => settings.SetQualityLevel((QualityLevel)value);
    public void OnFpsLimitChanged(int value) => settings.SetFPSLimit((FPSLimit)value);
    public void OnWindowChanged(int value) => settings.SetWindowMode((WindowMode)value);

    public void OnSizeChanged(int value)
    {
        size = SmallestSize + value * SizeStep;
        // Each click starts the wait again, so three clicks in quick succession resize the
        // interface once, to the last size.
        resizing?.Stop();
        resizing = Run(Resize());
    }

    /// <summary>Waits for the last click, since another size moves the arrow away from the pointer.</summary>
    IEnumerator<Wait> Resize()
    {
        yield return Wait.RealSeconds(SizeDelay);
        settings.SetInterfaceSize(size);
    }

    public void OnMovementChanged(bool value) => settings.SetReduceMovement(value);
    public void OnQuietChanged(bool value) => settings.SetQuietBehind(value);

    public void OnMusicVolumeChanged(float value)
    {
        settings.SetMusic(value);
        ShowVolumes();
    }

    public void OnSoundVolumeChanged(float value)
    {
        settings.SetSound(value);
        ShowVolumes();
    }

    /// <summary>
    /// The names must stay in the order of WindowMode, because OnWindowChanged casts the chosen
    /// position to it.
    /// </summary>
    void ShowWindowMode() =>
        windowSelector.Init(OnWindowChanged, ["window_plain", "window_borderless", "window_fullscreen"], (int)settings.WindowMode);

    /// <summary>
    /// Settings hold the volumes as fractions, so 0.35 is shown as 35. The text is read from the
    /// settings and not from the sliders, so it must be refreshed after the setter.
    /// </summary>
    void ShowVolumes() => (musicVolume.Value, soundVolume.Value) = ($"{settings.Music * 100:0}", $"{settings.Sound * 100:0}");

    // ---- links

    public void OnFacebookClick() => World.Display.Open(Localization.Instance.Get("facebook_page_link"));
    public void OnDiscordClick() => World.Display.Open(Localization.Instance.Get("discord_server_link"));
    public void OnFeedbackClick() => DialogController.OpenDialog(new(Dialog.Feedback));
}
