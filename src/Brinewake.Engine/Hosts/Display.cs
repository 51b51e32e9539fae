namespace Brinewake.Engine.Hosts;

/// <summary>What the game asks of the window and the system. The window applies it; without a window the values are only stored.</summary>
public sealed class Display
{
    public WindowMode Mode { get; set; }
    /// <summary>The key that changes the window mode was pressed; the game decides what happens.</summary>
    public event Action? ModeKeyPressed;
    public void PressModeKey() => ModeKeyPressed?.Invoke();
    /// <summary>0 for the plainest picture, 3 for the finest.</summary>
    public int Quality { get; set; } = 2;
    /// <summary>Maximum frames per second; -1 leaves it to the screen.</summary>
    public int FrameRate { get; set; } = -1;
    /// <summary>False while another program has the keyboard.</summary>
    public bool HasFocus { get; set { if (field != value) { field = value; FocusChanged?.Invoke(value); } } } = true;
    public event Action<bool>? FocusChanged;
    /// <summary>While the window is minimised, nothing is drawn.</summary>
    public bool IsMinimised { get; set; }
    /// <summary>The player prefers reduced motion: things fade instead of flying, swinging and shaking.</summary>
    public bool ReducedMotion { get; set; }
    /// <summary>Mutes the game while another program has the keyboard.</summary>
    public bool QuietBehind { get; set; }
    /// <summary>Set behind a loading picture, where the game runs many frames for each one drawn.</summary>
    public bool IsLoading { get; set; }
    public bool QuitAsked { get; private set; }
    /// <summary>Called when somebody closes the window. False keeps it open, for example to ask about unsaved work.</summary>
    public Func<bool> MayClose { get; set; } = () => true;

    /// <summary>Opens an address that Open has checked. Returns false if the system has no program for it.</summary>
    public Func<Uri, bool> Opener { get; set; } = _ => true;

    public void Quit() => QuitAsked = true;

    /// <summary>Opens a web page or an e-mail. Any other address is refused, since it could start a program.</summary>
    public bool Open(string address) => CanOpen(address) && Opener(new(address));

    public static bool CanOpen(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var found) && found.Scheme is "https" or "http" or "mailto";
}
