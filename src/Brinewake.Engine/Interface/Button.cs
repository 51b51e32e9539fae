namespace Brinewake.Engine.Interface;

public sealed class Button : Widget, IClick, IFocus
{
    public bool Interactable { get; set; } = true;
    /// <summary>The letter or digit that presses it while nobody writes.</summary>
    public string Shortcut { get; set; } = "";
    /// <summary>Why it is off, for the player who points at it.</summary>
    public TextKey Why { get; set; }
    /// <summary>It only tells about what it shows, so the other mouse button works as well.</summary>
    public bool Tells { get; set; }
    /// <summary>It leads out of the game, and the pointer says so.</summary>
    public bool Link { get; set; }
    /// <summary>Enter presses the button with the highest number when nothing has the focus; 0 for all others.</summary>
    public int Main { get; set; }
    /// <summary>The method named in the file; code subscribes to Clicked.</summary>
    public Call? Click { get; set; }
    public event Action? Clicked;
    public void OnClick(Pointer pointer)
    {
        if (pointer.Button != 0 && !(Tells && pointer.Button == 1)) return;
        World.Ui.TellClick(Interactable);
        if (!Interactable) return;
        Click?.Run(this);
        Clicked?.Invoke();
    }
    public void OnFocus(bool has) { }
    public void OnKey(Key key) { }
    public void OnText(string text) { }
}
