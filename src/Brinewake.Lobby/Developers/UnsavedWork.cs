/*
 * Holds back a step while IsThere reports unsaved changes: Before stores it and shows this window,
 * Drop runs it, and Close only hides the window.
 */
namespace Brinewake.Lobby.Developers;

/// <summary>Asks for confirmation before unsaved changes would be lost.</summary>
public sealed class UnsavedWork : Component, IToolWindow
{
    Action? next;

    public Func<bool> IsThere { get; set; } = () => false;

    protected override void OnCreated() => Object.Active = false;

    public void Before(Action step)
    {
        if (IsThere()) (next, Object.Active) = (step, true);
        else step();
    }

    public bool MayQuit()
    {
        Before(World.Display.Quit);
        return World.Display.QuitAsked;
    }

    public void Close() => Object.Active = false;

    public void Drop()
    {
        Close();
        // Needs an earlier Before that opened the window, as nothing else sets next.
        next!();
    }
}
