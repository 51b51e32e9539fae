namespace Brinewake.Engine.Hosts;

/// <summary>What the game wishes of the window and the system around it. A window follows; without one these are only remembered.</summary>
public sealed class Display
{
    public WindowMode Mode { get; set; }
    /// <summary>The window's own key for another mode has been pressed; the game decides.</summary>
    public event Action? ModeKeyPressed;
    public void PressModeKey() => ModeKeyPressed?.Invoke();
    /// <summary>0 for the plainest picture, 3 for the finest.</summary>
    public int Quality { get; set; } = 2;
    /// <summary>Frames a second at most; -1 leaves it to the screen.</summary>
    public int FrameRate { get; set; } = -1;
    /// <summary>False while another program has the keyboard.</summary>
    public bool HasFocus { get; set { if (field != value) { field = value; FocusChanged?.Invoke(value); } } } = true;
    public event Action<bool>? FocusChanged;
    /// <summary>The player wants things to fade instead of flying, swinging and shaking.</summary>
    public bool Calm { get; set; }
    /// <summary>The player wants to hear nothing while another program has the keyboard.</summary>
    public bool QuietBehind { get; set; }
    /// <summary>A loading picture hides how the game asks for one thing after the other. It need not wait for the screen's pace.</summary>
    public bool IsLoading { get; set; }
    public bool QuitAsked { get; private set; }

    /// <summary>Hands a checked address to the system.</summary>
    public Action<Uri> Opener { get; set; } = _ => { };

    public void Quit() => QuitAsked = true;

    /// <summary>Opens a page or a letter. Anything else an address could start, such as a program, is refused.</summary>
    public bool Open(string address)
    {
        if (!CanOpen(address)) return false;
        Opener(new(address));
        return true;
    }

    public static bool CanOpen(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var found) && found.Scheme is "https" or "http" or "mailto";
}
