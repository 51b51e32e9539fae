using System.Runtime.InteropServices;

namespace Brinewake.Desktop.Windowing;

/// <summary>
/// Counts presses of the left mouse button with functions of the operating system. The window library only checks once per frame and would miss
/// clicks shorter than a frame on slow machines.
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
        // Without these system libraries the game still works, but may miss very short clicks.
        catch (Exception missing) when (missing is DllNotFoundException or EntryPointNotFoundException or PlatformNotSupportedException)
        {
            return new NoClicks();
        }
    }

    /// <summary>The number of presses since the last call, anywhere on the screen.</summary>
    public abstract int Take();
    public virtual void Dispose() { }

    sealed class NoClicks : SystemClicks
    {
        public override int Take() => 0;
    }

    sealed class WindowsClicks : SystemClicks
    {
        const int LeftButton = 1, RightButton = 2, PressedSinceAsked = 1, ButtonsSwapped = 23;

        /// <summary>Windows reports the physical button, even if the player has swapped the buttons.</summary>
        public override int Take() => GetAsyncKeyState(GetSystemMetrics(ButtonsSwapped) != 0 ? RightButton : LeftButton) & PressedSinceAsked;

        [DllImport("user32")] static extern short GetAsyncKeyState(int key);
        [DllImport("user32")] static extern int GetSystemMetrics(int index);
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
