namespace Brinewake.Lobby.Tutorial.Triggers;

/// <summary>Stops a list from scrolling while a step points at something in it.</summary>
public sealed class ScrollLock
{
    Scroll? locked;

    public void Lock(Scroll? scroll)
    {
        Release();
        locked = scroll;
        if (scroll != null) scroll.Enabled = false;
    }

    public void Release()
    {
        if (locked.Exists()) locked.Enabled = true;
        locked = null;
    }
}
