/*
 * Keeps the player's options in one SettingsData, applies changes to audio, texts, display and
 * interface, and stores them as JSON in the preferences. The first instance built in a world
 * becomes Instance and loads the data. Stored values reach the other systems when ApplyAll is
 * called, while Init applies new defaults through the setters. Setters such as SetMusic go through
 * Change, which skips equal values and marks the data for saving. Writing waits for Save, which
 * runs at the WorkEnding event, on an outside call, or from methods that save at once.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Options;

/// <summary>The settings of this device. Changes take effect at once; <see cref="Save"/> stores them.</summary>
public sealed class Settings
{
    public const string LocalDataName = "settings";

    /// <summary>
    /// Kept per world, so another world has its own Instance and its own IsApplied.
    /// </summary>
    static readonly PerWorld<Shown> shown = new();

    readonly IAudioService audioPlayer;
    SettingsData data = new();
    /// <summary>
    /// True while data holds changes that Save has not written yet.
    /// </summary>
    bool needSave;

    public Settings(IAudioService audioPlayer)
    {
        this.audioPlayer = audioPlayer;
        // A second instance in the same world stops here: it neither subscribes nor loads, and
        // Instance stays the first.
        if (shown.Value.Instance != null) return;
        // Set before Load, since Init sends quality events and their handlers may already ask for
        // Instance.
        shown.Value.Instance = this;
        World.Current.Display.ModeKeyPressed += ToggleWindow;
        GlobalEventManager.Subscribe(GlobalEvents.WorkEnding, Save);
        Load();
    }

    public static Settings Instance => shown.Value.Instance!;
    /// <summary>Whether the texts are already in the player's language.</summary>
    public static bool IsApplied => shown.Value.IsApplied;

    public float Music => data.music;
    public float Sound => data.sound;
    public GameLanguage Language => data.language;
    public QualityLevel Quality => data.quality;
    public FPSLimit FPS => data.fps;
    public WindowMode WindowMode => data.windowMode;
    public float InterfaceSize => data.interfaceSize;
    public bool ReduceMovement => data.reduceMovement;
    public bool QuietBehind => data.quietBehind;
    public bool RestartBenchmark => data.restartBenchmark;
    public string forcedUserID => data.forcedUserId;

    static Preferences Preferences => World.Current.Preferences;

    void Load()
    {
        // Missing, unreadable or null JSON leads to Init. Stored values are only mended here, not
        // applied, and mending does not set needSave.
        if (Preferences.Has(LocalDataName) && Read(Preferences.Text(LocalDataName)) is { } stored) (data = stored).MendImpossible();
        else Init();
    }

    static SettingsData? Read(string json)
    {
        try { return JsonConvert.DeserializeObject<SettingsData>(json); }
        catch (JsonException fault)
        {
            World.Current.Log.Warn("The settings cannot be read and start anew: " + fault.Message);
            return null;
        }
    }

    void Init()
    {
        // The new object starts with music 0, so SetMusic(1) counts as a change and sets needSave.
        // The Save at the end therefore writes, and restartBenchmark is stored with the rest.
        data = new SettingsData { restartBenchmark = true };
        SetMusic(1);
        SetSound(1);
        SetLanguage(Localization.GetDefaultLanguage());
        SetFPSLimit(FPSLimit.Limit60);
        SetQualityLevel(QualityLevel.High);
        Save();
    }

    public void SetMusic(float value)
    {
        if (Change(ref data.music, value)) audioPlayer.SetCategoryVolume(SoundFiles.MusicCategory, value);
    }

    public void SetSound(float value)
    {
        if (Change(ref data.sound, value)) audioPlayer.SetCategoryVolume(SoundFiles.SoundCategory, value);
    }

    public void SetLanguage(GameLanguage value)
    {
        if (Change(ref data.language, value)) Localization.Instance.ChangeLanguage(value);
    }

    public void SetFPSLimit(FPSLimit value)
    {
        if (Change(ref data.fps, value)) ApplyFPSLimit();
    }

    public void SetQualityLevel(QualityLevel value)
    {
        if (Change(ref data.quality, value)) ApplyQuality();
    }

    public void SetWindowMode(WindowMode value)
    {
        if (Change(ref data.windowMode, value)) World.Current.Display.Mode = value;
    }

    void ToggleWindow()
    {
        // Any mode other than Window goes back to Window.
        SetWindowMode(data.windowMode == WindowMode.Window ? WindowMode.Borderless : WindowMode.Window);
        Save();
    }

    public void SetInterfaceSize(float value)
    {
        if (Change(ref data.interfaceSize, value)) World.Current.Ui.Size = value;
    }

    public void SetReduceMovement(bool value)
    {
        if (Change(ref data.reduceMovement, value)) World.Current.Display.ReducedMotion = value;
    }

    public void SetQuietBehind(bool value)
    {
        if (Change(ref data.quietBehind, value)) World.Current.Display.QuietBehind = value;
    }

    public void SetForcedUserId(string deviceId)
    {
        data.forcedUserId = deviceId;
        // Set by hand, since this method does not go through Change; the id is written even if it
        // is the same.
        needSave = true;
        Save();
    }

    public void SetBenchmarkCompleted() => Change(ref data.restartBenchmark, false);

    /// <summary>
    /// Returns true only for a new value, so that the caller's effect runs just then. With 0.5
    /// stored, SetMusic(0.5) does nothing, while SetMusic(0.6) sets needSave and the volume.
    /// </summary>
    bool Change<T>(ref T stored, T value)
    {
        if (EqualityComparer<T>.Default.Equals(stored, value)) return false;
        stored = value;
        return needSave = true;
    }

    public void Save()
    {
        if (!needSave) return;
        Preferences.Set(LocalDataName, JsonConvert.SerializeObject(data));
        Preferences.Save();
        // Cleared last, so that an exception while writing leaves the changes marked for the next
        // Save.
        needSave = false;
    }

    /// <summary>
    /// Sets everything without comparing, because values from Load have not reached the other
    /// systems yet. The data and needSave stay as they are.
    /// </summary>
    public void ApplyAll()
    {
        audioPlayer.SetCategoryVolume(SoundFiles.MusicCategory, data.music);
        audioPlayer.SetCategoryVolume(SoundFiles.SoundCategory, data.sound);
        Localization.Instance.ChangeLanguage(data.language);
        ApplyQuality();
        ApplyFPSLimit();
        var display = World.Current.Display;
        (display.Mode, display.ReducedMotion, display.QuietBehind, World.Current.Ui.Size) =
            (data.windowMode, data.reduceMovement, data.quietBehind, data.interfaceSize);
        // Set before the event, so that its handlers already find IsApplied true.
        shown.Value.IsApplied = true;
        GlobalEventManager.SendEvent(GlobalEvents.SettingsApplied);
    }

    /// <summary>
    /// The two events enclose the switch: at the first, Display.Quality is still the old one,
    /// though the Quality property already returns the new. The cast relies on the order of the
    /// enum; High gives 2.
    /// </summary>
    void ApplyQuality()
    {
        GlobalEventManager.SendEvent(GlobalEvents.BeforeQualityChanged);
        World.Current.Display.Quality = (int)data.quality;
        GlobalEventManager.SendEvent(GlobalEvents.QualityChanged);
    }

    /// <summary>
    /// A value outside the enum assigns the current rate again and so changes nothing.
    /// </summary>
    public void ApplyFPSLimit() => World.Current.Display.FrameRate = data.fps switch
    {
        FPSLimit.Optimal => -1,
        FPSLimit.Limit30 => 30,
        FPSLimit.Limit60 => 60,
        FPSLimit.Limit120 => 120,
        _ => World.Current.Display.FrameRate,
    };

    public static string[] GetAvailableQualityLevels() => Utils.GetEnumNames<QualityLevel>();
    /// <summary>Languages that have texts, and for which this machine has fonts.</summary>
    public static GameLanguage[] GetAvailableLanguages() => Array.FindAll(Enum.GetValues<GameLanguage>(), language =>
        TextFiles.Has(language) && World.Current.Text.Has(Localization.Instance.Get("lang_selector_" + Utils.WriteEnum(language))));
    public static string[] GetAvailableFPS() => Utils.GetEnumNames<FPSLimit>();

    sealed class Shown
    {
        public Settings? Instance;
        public bool IsApplied;
    }
}
