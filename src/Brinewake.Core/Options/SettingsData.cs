using Newtonsoft.Json;

namespace Brinewake.Core.Options;

/// <summary>The player's settings as they are stored.</summary>
public sealed class SettingsData
{
    [JsonProperty("Music")] public float music;
    [JsonProperty("Sound")] public float sound;
    [JsonProperty("Language")] public GameLanguage language;
    [JsonProperty("Quality")] public QualityLevel quality;
    [JsonProperty("Resolution")] public float resolution;
    [JsonProperty("Antialiasing")] public AntialiasingLevel antialiasing;
    [JsonProperty("FPS")] public FPSLimit fps;
    [JsonProperty("WindowMode")] public WindowMode windowMode;
    /// <summary>1 is the size as designed.</summary>
    [JsonProperty("InterfaceSize")] public float interfaceSize = 1;
    [JsonProperty("ReduceMovement")] public bool reduceMovement;
    [JsonProperty("QuietBehind")] public bool quietBehind;
    [JsonProperty("RestartBenchmark")] public bool restartBenchmark;
    [JsonProperty("forced_uid")] public string forcedUserId = "";

    // A still larger interface would hide the very setting that changes its size.
    public const float SmallestInterface = 0.8f, LargestInterface = 1.2f;

    /// <summary>
    /// Replaces impossible values, after damage or edits by hand, by the defaults. Otherwise the player might not be able to reach the settings.
    /// </summary>
    public void MendImpossible()
    {
        (music, sound) = (float.IsFinite(music) ? Math.Clamp(music, 0, 1) : 1, float.IsFinite(sound) ? Math.Clamp(sound, 0, 1) : 1);
        interfaceSize = interfaceSize >= SmallestInterface ? Math.Min(interfaceSize, LargestInterface) : 1;
        if (!Enum.IsDefined(language)) language = Localization.GetDefaultLanguage();
        if (!Enum.IsDefined(quality)) quality = QualityLevel.High;
        if (!Enum.IsDefined(fps)) fps = FPSLimit.Limit60;
        if (!Enum.IsDefined(windowMode)) windowMode = WindowMode.Window;
    }
}
