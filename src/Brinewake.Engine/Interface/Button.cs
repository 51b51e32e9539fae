namespace Brinewake.Engine.Interface;

public sealed class Button : Widget, IClick, IFocus
{
    public bool Interactable { get; set; } = true;
    /// <summary>The letter or digit key that clicks it while no text input has the focus.</summary>
    public string Shortcut { get; set; } = "";
    /// <summary>Tooltip that explains why the button is disabled.</summary>
    public TextKey Why { get; set; }
    /// <summary>It only opens information, so the right mouse button works as well.</summary>
    public bool Tells { get; set; }
    /// <summary>It opens something outside the game; the pointer turns into a hand over it.</summary>
    public bool Link { get; set; }
    /// <summary>When nothing has the focus, Enter clicks the button with the highest number; 0 for never.</summary>
    public int Main { get; set; }
    /// <summary>The method named in the template; code subscribes to Clicked.</summary>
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
