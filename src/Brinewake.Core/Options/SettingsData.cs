using Newtonsoft.Json;

namespace Brinewake.Core.Options;

/// <summary>What the player has set, as it is stored.</summary>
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
    /// <summary>1 is the size of the design.</summary>
    [JsonProperty("InterfaceSize")] public float interfaceSize = 1;
    [JsonProperty("ReduceMovement")] public bool reduceMovement;
    [JsonProperty("RestartBenchmark")] public bool restartBenchmark;
    [JsonProperty("forced_uid")] public string forcedUserId = "";
}
