/*
 * Counts presses of the first mouse button, whichever window they go to. The constructor selects
 * raw presses on the root window, the server then sends them to this connection, and Take empties
 * the queue and returns how many came since its last call. Dispose closes the connection, so Take
 * must not follow it.
 */
using System.Runtime.InteropServices;

namespace Brinewake.Desktop.Windowing;

/// <summary>A second connection to the X server, which reports every button press as an event.</summary>
sealed unsafe class X11Clicks : SystemClicks
{
    const int AllPointers = 1, RawPress = 15, Generic = 35, FirstButton = 1, EventSize = 192;

    // Offsets within an event on all 64-bit systems.
    const int KindAt = 36, DataAt = 48, ButtonAt = 56;

    readonly nint display;

    public X11Clicks()
    {
        display = XOpenDisplay(0);
        if (display == 0 || XQueryExtension(display, "XInputExtension", out _, out _, out _) == 0) throw new PlatformNotSupportedException();
        // One bit for each kind of event: 15 is bit 7 of the second byte, so the bytes are 0 and
        // 128.
        var wanted = stackalloc byte[2];
        (wanted[0], wanted[1]) = (0, 1 << (RawPress - 8));
        var mask = new Mask { pointer = AllPointers, length = 2, bits = wanted };
        XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
        XFlush(display);
    }

    public override int Take()
    {
        var presses = 0;
        var happening = stackalloc byte[EventSize];
        // XNextEvent waits while the queue is empty, so XPending is asked first.
        while (XPending(display) > 0)
        {
            XNextEvent(display, happening);
            // Only data that XGetEventData has fetched needs the XFreeEventData below; after a 0
            // there is none.
            if (*(int*)happening != Generic || XGetEventData(display, happening) == 0) continue;
            if (*(int*)(happening + KindAt) == RawPress && *(int*)(*(byte**)(happening + DataAt) + ButtonAt) == FirstButton) presses++;
            XFreeEventData(display, happening);
        }
        return presses;
    }

    public override void Dispose() => XCloseDisplay(display);

    /// <summary>
    /// XISelectEvents reads this memory directly, so the order and types of the fields must stay.
    /// The length is in bytes.
    /// </summary>
    struct Mask { public int pointer, length; public byte* bits; }

    const string X = "libX11.so.6";
    [DllImport(X)] static extern nint XOpenDisplay(nint name);
    [DllImport(X)] static extern int XCloseDisplay(nint display);
    [DllImport(X)] static extern nint XDefaultRootWindow(nint display);
    [DllImport(X)]
    static extern int XQueryExtension(nint display, [MarshalAs(UnmanagedType.LPUTF8Str)] string name, out int opcode,
        out int firstEvent, out int firstError);
    [DllImport(X)] static extern int XFlush(nint display);
    [DllImport(X)] static extern int XPending(nint display);
    [DllImport(X)] static extern int XNextEvent(nint display, byte* happening);
    [DllImport(X)] static extern int XGetEventData(nint display, byte* cookie);
    [DllImport(X)] static extern void XFreeEventData(nint display, byte* cookie);
    [DllImport("libXi.so.6")] static extern int XISelectEvents(nint display, nint window, Mask* masks, int count);
}
