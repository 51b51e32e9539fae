using System.Runtime.InteropServices;

namespace Brinewake.Desktop.Windowing;

/// <summary>
/// Asks the Linux desktop to fill the screen with the game's window. The window library's own full screen would change the monitor's refresh rate,
/// and it breaks when this monitor is unplugged.
/// </summary>
static unsafe class X11FullScreen
{
    const int ClientMessage = 33, ToWindowManager = 0x180000, MostWindows = 10_000;

    /// <summary>Returns false if there is no window manager or it does not know the window.</summary>
    public static bool Switch(bool isFull)
    {
        var display = XOpenDisplay(0);
        if (display == 0) return false;
        // Other programs may close their windows during the search. Without a handler this error would end the game.
        var usual = XSetErrorHandler(&Ignore);
        var screen = XDefaultRootWindow(display);
        var window = Read(display, screen, "_NET_CLIENT_LIST")
            .Find(each => Read(display, each, "_NET_WM_PID") is [var owner] && owner == Environment.ProcessId);
        if (window != 0)
        {
            var request = new Request
            {
                Type = ClientMessage,
                Window = window,
                Kind = XInternAtom(display, "_NET_WM_STATE", 0),
                Bits = 32,
                IsAdded = isFull ? 1 : 0,
                State = XInternAtom(display, "_NET_WM_STATE_FULLSCREEN", 0),
                IsProgram = 1,
            };
            XSendEvent(display, screen, 0, ToWindowManager, &request);
        }
        XCloseDisplay(display);
        XSetErrorHandler(usual);
        return window != 0;
    }

    static List<nint> Read(nint display, nint window, string property)
    {
        if (XGetWindowProperty(display, window, XInternAtom(display, property, 0), 0, MostWindows, 0, 0, out _, out _, out var count, out _,
            out var values) != 0) return [];
        List<nint> read = [.. new ReadOnlySpan<nint>(values, (int)count)];
        XFree(values);
        return read;
    }

    [UnmanagedCallersOnly] static int Ignore(nint display, nint error) => 0;

    [StructLayout(LayoutKind.Sequential, Size = 192)]
    struct Request
    {
        public int Type;
        public nint Serial;
        public int IsSent;
        public nint Display, Window, Kind;
        public int Bits;
        public nint IsAdded, State, SecondState, IsProgram;
    }

    const string X = "libX11.so.6";
    [DllImport(X)] static extern nint XOpenDisplay(nint name);
    [DllImport(X)] static extern int XCloseDisplay(nint display);
    [DllImport(X)] static extern nint XDefaultRootWindow(nint display);
    [DllImport(X)]
    static extern delegate* unmanaged<nint, nint, int> XSetErrorHandler(delegate* unmanaged<nint, nint, int> handler);
    [DllImport(X)] static extern nint XInternAtom(nint display, [MarshalAs(UnmanagedType.LPUTF8Str)] string name, int onlyIfExists);
    [DllImport(X)]
    static extern int XGetWindowProperty(nint display, nint window, nint property, nint offset, nint length, int delete, nint wantedKind,
        out nint kind, out int bits, out nint count, out nint rest, out nint* values);
    [DllImport(X)] static extern int XFree(void* data);
    [DllImport(X)] static extern int XSendEvent(nint display, nint window, int propagate, nint mask, Request* message);
}
