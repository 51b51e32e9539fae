namespace Brinewake.Core.Services;

/// <summary>The machine under the game. A game without a window has this plain one; whoever opens a window fills in what that can do.</summary>
public sealed class Device
{
    static readonly PerWorld<Device> current = new();
    public static Device Current => current.Value;

    /// <summary>The same at every start on this machine.</summary>
    public string Id { get; set; } = Environment.MachineName;
    /// <summary>The language of the system, as in "en".</summary>
    public string Language { get; set; } = "en";
    /// <summary>Where the game keeps what it must still know at its next start.</summary>
    public string SavedFolder
    {
        get;
        set;
    } = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Brinewake");
    /// <summary>What the maker calls it.</summary>
    public string Model { get; set; } = "unknown";
    public string ApplicationVersion { get; set; } = "1.0.0";
    /// <summary>Opens operations that no player may use.</summary>
    public bool IsForDevelopers { get; set; }
    /// <summary>False while another window is in front.</summary>
    public bool HasFocus => World.Current.Display.HasFocus;
}
