using System.Runtime.InteropServices;

namespace Brinewake.Desktop.Windowing;

/// <summary>
/// Counts presses of the left mouse button and turns of the wheel with functions of the operating system. The window library only checks once per
/// frame. On slow machines it misses clicks shorter than a frame, and all but the last turn of the wheel.
/// </summary>
abstract class SystemMouse : IDisposable
{
    public static SystemMouse Open()
    {
        try
        {
            if (OperatingSystem.IsWindows()) return new WindowsMouse();
            if (OperatingSystem.IsMacOS()) return new MacMouse();
            return new X11Mouse();
        }
        // Without these system libraries the game still works, but may miss very short clicks.
        catch (Exception missing) when (missing is DllNotFoundException or EntryPointNotFoundException or PlatformNotSupportedException)
        {
            return new NoMouse();
        }
    }

    /// <summary>What has happened since the last call. The wheel is null if the system does not tell how far it turns.</summary>
    public abstract (int Clicks, Vector2? Wheel) Take();

    /// <summary>Whether Take only counts what the window library received in the same frame. Otherwise it counts the whole screen.</summary>
    public virtual bool IsForThisWindow => false;

    /// <summary>
    /// Tells the window library where the pointer is now that the window has changed around it. Otherwise the next click would hit something else.
    /// </summary>
    public virtual void TellPlace() { }

    public virtual void Dispose() { }

    sealed class NoMouse : SystemMouse
    {
        public override (int, Vector2?) Take() => default;
    }

    sealed class MacMouse : SystemMouse
    {
        const int Session = 0, LeftDown = 1;
        uint counted = Count();

        public override (int, Vector2?) Take()
        {
            var before = counted;
            return ((int)((counted = Count()) - before), null);
        }

        static uint Count() => CGEventSourceCounterForEventType(Session, LeftDown);

        [DllImport("/System/Library/Frameworks/ApplicationServices.framework/ApplicationServices")]
        static extern uint CGEventSourceCounterForEventType(int state, uint type);
    }
}
