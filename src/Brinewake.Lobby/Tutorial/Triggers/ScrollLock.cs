namespace Brinewake.Lobby.Tutorial.Triggers;

/// <summary>Keeps a list from scrolling away what a step points at.</summary>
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
