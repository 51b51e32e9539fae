namespace Brinewake.Lobby.Dialogs;

/// <summary>A dialog that sounds like a window. Those that announce a reward or a result have sounds of their own.</summary>
public abstract class WindowDialog : AbstractDialog
{
    public override string OpenSound => "window_open";
    public override string CloseSound => "window_close";
}
