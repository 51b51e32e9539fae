using System.Runtime.InteropServices;

namespace Brinewake.Desktop.Windowing;

/// <summary>
/// Counts presses of the first mouse button where the system itself keeps count. The window library looks only once a frame,
/// so on a slow machine it never hears of a click that was shorter than a frame.
/// </summary>
abstract class SystemClicks : IDisposable
{
    public static SystemClicks Open()
    {
        try
        {
            if (OperatingSystem.IsWindows()) return new WindowsClicks();
            if (OperatingSystem.IsMacOS()) return new MacClicks();
            return new X11Clicks();
        }
        // A machine without these parts of its system plays on as before.
        catch (Exception missing) when (missing is DllNotFoundException or EntryPointNotFoundException or PlatformNotSupportedException)
        {
            return new NoClicks();
        }
    }

    /// <summary>Presses since the last time it was asked, anywhere on the screen.</summary>
    public abstract int Take();
    public virtual void Dispose() { }

    sealed class NoClicks : SystemClicks
    {
        public override int Take() => 0;
    }

    sealed class WindowsClicks : SystemClicks
    {
        const int LeftButton = 1, PressedSinceAsked = 1;

        public override int Take() => GetAsyncKeyState(LeftButton) & PressedSinceAsked;

        [DllImport("user32")] static extern short GetAsyncKeyState(int key);
    }

    sealed class MacClicks : SystemClicks
    {
        const int Session = 0, LeftDown = 1;
        uint counted = Count();

        public override int Take()
        {
            var before = counted;
            return (int)((counted = Count()) - before);
        }

        static uint Count() => CGEventSourceCounterForEventType(Session, LeftDown);

        [DllImport("/System/Library/Frameworks/ApplicationServices.framework/ApplicationServices")]
        static extern uint CGEventSourceCounterForEventType(int state, uint type);
    }
}
