using System.Runtime.InteropServices;

namespace Brinewake.Desktop.Windowing;

/// <summary>A second connection to the X server, which reports every button press as an event. A turn of the wheel is one as well.</summary>
sealed unsafe class X11Mouse : SystemMouse
{
    const int AllPointers = 1, RawPress = 15, RawTouch = 22, Generic = 35, EventSize = 192;

    // Offsets within an event on all 64-bit systems.
    const int KindAt = 36, DataAt = 48, ButtonAt = 56;

    readonly nint display;
    /// <summary>Becomes true with the first turn, in case some server does not report them.</summary>
    bool tellsWheel;

    public X11Mouse()
    {
        display = XOpenDisplay(0);
        if (display == 0 || XQueryExtension(display, "XInputExtension", out _, out _, out _) == 0) throw new PlatformNotSupportedException();
        var wanted = 1 << RawPress | 1 << RawTouch;
        var mask = new Mask { pointer = AllPointers, length = sizeof(int), bits = (byte*)&wanted };
        XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
        XFlush(display);
    }

    public override (int, Vector2?) Take()
    {
        var (clicks, wheel) = (0, Vector2.Zero);
        var happening = stackalloc byte[EventSize];
        while (XPending(display) > 0)
        {
            XNextEvent(display, happening);
            if (*(int*)happening != Generic || XGetEventData(display, happening) == 0) continue;
            var kind = *(int*)(happening + KindAt);
            if (kind == RawTouch) clicks++;
            if (kind == RawPress)
                switch (*(int*)(*(byte**)(happening + DataAt) + ButtonAt))
                {
                    case 1: clicks++; break;
                    case 4: wheel.Y++; break;
                    case 5: wheel.Y--; break;
                    case 6: wheel.X++; break;
                    case 7: wheel.X--; break;
                }
            XFreeEventData(display, happening);
        }
        tellsWheel |= wheel != Vector2.Zero;
        return (clicks, tellsWheel ? wheel : null);
    }

    /// <summary>The X server only reports the pointer's place when it moves, but a move by zero pixels is enough.</summary>
    public override void TellPlace()
    {
        XWarpPointer(display, 0, 0, 0, 0, 0, 0, 0, 0);
        XFlush(display);
    }

    public override void Dispose() => XCloseDisplay(display);

    struct Mask { public int pointer, length; public byte* bits; }

    const string X = "libX11.so.6";
    [DllImport(X)] static extern nint XOpenDisplay(nint name);
    [DllImport(X)] static extern int XCloseDisplay(nint display);
    [DllImport(X)] static extern nint XDefaultRootWindow(nint display);
    [DllImport(X)]
    static extern int XQueryExtension(nint display, [MarshalAs(UnmanagedType.LPUTF8Str)] string name, out int opcode,
        out int firstEvent, out int firstError);
    [DllImport(X)] static extern int XFlush(nint display);
    [DllImport(X)]
    static extern int XWarpPointer(nint display, nint from, nint to, int fromX, int fromY, uint fromWidth, uint fromHeight, int x, int y);
    [DllImport(X)] static extern int XPending(nint display);
    [DllImport(X)] static extern int XNextEvent(nint display, byte* happening);
    [DllImport(X)] static extern int XGetEventData(nint display, byte* cookie);
    [DllImport(X)] static extern void XFreeEventData(nint display, byte* cookie);
    [DllImport("libXi.so.6")] static extern int XISelectEvents(nint display, nint window, Mask* masks, int count);
}
