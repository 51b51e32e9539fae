using System.Runtime.InteropServices;

namespace Brinewake.Desktop.Windowing;

/// <summary>
/// Reads the mouse's messages on their way to the window. A touch screen reports a whole click when the finger leaves it, and trackpads send many
/// small turns of the wheel.
/// </summary>
sealed unsafe class WindowsMouse : SystemMouse
{
    const int MessagesRead = 3, IsRemoved = 1, LeftPress = 0x201, Wheel = 0x20A, SidewaysWheel = 0x20E;
    const float Notch = 120;

    // Kept here, as Windows does not keep it alive.
    readonly Hook hook;
    readonly nint hooked;
    (int Clicks, Vector2 Wheel) news;

    public override bool IsForThisWindow => true;

    public WindowsMouse()
    {
        hooked = SetWindowsHookExW(MessagesRead, hook = Read, 0, GetCurrentThreadId());
        if (hooked == 0) throw new PlatformNotSupportedException();
    }

    /// <param name="message">Window, kind and details, each as long as a pointer.</param>
    nint Read(int code, nint removal, nint* message)
    {
        if (code == 0 && removal == IsRemoved)
        {
            var turn = (short)(message[2] >> 16) / Notch;
            switch ((int)message[1])
            {
                case LeftPress: news.Clicks++; break;
                case Wheel: news.Wheel.Y += turn; break;
                case SidewaysWheel: news.Wheel.X -= turn; break;
            }
        }
        return CallNextHookEx(0, code, removal, message);
    }

    public override (int, Vector2?) Take()
    {
        var taken = news;
        news = default;
        return taken;
    }

    public override void Dispose() => UnhookWindowsHookEx(hooked);

    delegate nint Hook(int code, nint removal, nint* message);

    [DllImport("user32")] static extern nint SetWindowsHookExW(int kind, Hook hook, nint module, int thread);
    [DllImport("user32")] static extern nint CallNextHookEx(nint hook, int code, nint removal, nint* message);
    [DllImport("user32")] static extern int UnhookWindowsHookEx(nint hook);
    [DllImport("kernel32")] static extern int GetCurrentThreadId();
}
