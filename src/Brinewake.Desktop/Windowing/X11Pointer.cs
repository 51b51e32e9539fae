using System.Runtime.InteropServices;

namespace Brinewake.Desktop.Windowing;

/// <summary>
/// Hides the pointer with a connection of its own to the X server. The window library's way of hiding it would also end the window's hold on a
/// pressed button, so that the game missed a release outside the window.
/// </summary>
sealed class X11Pointer : IDisposable
{
    readonly nint display = XOpenDisplay(0);

    public X11Pointer()
    {
        if (display == 0 || XFixesQueryExtension(display, out _, out _) == 0) throw new PlatformNotSupportedException();
    }

    public static X11Pointer? Open()
    {
        if (!OperatingSystem.IsLinux()) return null;
        try { return new(); }
        catch (Exception missing) when (missing is DllNotFoundException or EntryPointNotFoundException or PlatformNotSupportedException)
        {
            return null;
        }
    }

    public void Hide()
    {
        XFixesHideCursor(display, XDefaultRootWindow(display));
        XFlush(display);
    }

    public void Show()
    {
        XFixesShowCursor(display, XDefaultRootWindow(display));
        XFlush(display);
    }

    public void Dispose() => XCloseDisplay(display);

    const string X = "libX11.so.6", Fixes = "libXfixes.so.3";
    [DllImport(X)] static extern nint XOpenDisplay(nint name);
    [DllImport(X)] static extern int XCloseDisplay(nint display);
    [DllImport(X)] static extern nint XDefaultRootWindow(nint display);
    [DllImport(X)] static extern int XFlush(nint display);
    [DllImport(Fixes)] static extern int XFixesQueryExtension(nint display, out int firstEvent, out int firstError);
    [DllImport(Fixes)] static extern void XFixesHideCursor(nint display, nint window);
    [DllImport(Fixes)] static extern void XFixesShowCursor(nint display, nint window);
}
