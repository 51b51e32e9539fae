namespace Brinewake.Core.Services;

/// <summary>The machine that the game runs on. Without a window these defaults apply; the window replaces them with real values.</summary>
public sealed class Device
{
    static readonly PerWorld<Device> current = new();
    public static Device Current => current.Value;

    /// <summary>Stays the same on this machine.</summary>
    public string Id { get; set; } = Environment.MachineName;
    /// <summary>The system's language, such as "en".</summary>
    public string Language { get; set; } = "en";
    /// <summary>Folder for everything that is stored between runs.</summary>
    public string SavedFolder
    {
        get;
        set;
    } = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Brinewake");
    /// <summary>The machine's model name.</summary>
    public string Model { get; set; } = "unknown";
    public string ApplicationVersion { get; set; } = "1.0.0";
    /// <summary>Enables operations that players must not use.</summary>
    public bool IsForDevelopers { get; set; }
    /// <summary>False while another window is in front.</summary>
    public bool HasFocus => World.Current.Display.HasFocus;
}
