using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text;

namespace Brinewake.Desktop.Tests;

/// <summary>Starts a virtual screen for tests on computers without one. Opening a window without any screen would end the whole process.</summary>
[SetUpFixture]
public sealed class VirtualScreen
{
    Process? server;

    // The window library reads the process's real environment, of which .NET only has a copy.
    [DllImport("libc", EntryPoint = "setenv")]
    static extern int SetVariable(string name, string value, int overwrite);

    // X11 atoms of the resource property and of its type, string.
    const nint Wishes = 23, Letters = 31;
    [DllImport("libX11.so.6")] static extern nint XOpenDisplay(nint name);
    [DllImport("libX11.so.6")] static extern int XCloseDisplay(nint display);
    [DllImport("libX11.so.6")] static extern nint XDefaultRootWindow(nint display);
    [DllImport("libX11.so.6")]
    static extern int XChangeProperty(nint display, nint window, nint property, nint kind, int bits, int mode, byte[] value, int length);
    [DllImport("libX11.so.6")] static extern int XSync(nint display, int discard);
    [DllImport("libX11.so.6")] static extern int XDeleteProperty(nint display, nint window, nint property);

    [DllImport("libX11.so.6")]
    static extern int XWarpPointer(nint display, nint from, nint to, int fromX, int fromY, uint fromWidth, uint fromHeight, int x, int y);
    [DllImport("libX11.so.6")]
    static extern int XQueryPointer(nint display, nint window, out nint root, out nint child, out int rootX, out int rootY, out int x, out int y,
        out uint buttons);
    [DllImport("libX11.so.6")] static extern int XSendEvent(nint display, nint window, int propagate, nint mask, in ButtonPress happening);

    [StructLayout(LayoutKind.Explicit, Size = 192)]
    struct ButtonPress
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(32)] public nint Window;
        [FieldOffset(84)] public uint Button;
    }

    static bool missing;

    /// <summary>Skips a test that needs a window if none can be opened.</summary>
    public static void Need()
    {
        if (missing) Assert.Ignore("This test needs a screen: start it on a desktop, or install Xvfb.");
    }

    /// <summary>Sets the display scale for windows that are opened until the result is disposed.</summary>
    public static IDisposable Magnify(float scale) => new Magnifier(scale);

    /// <summary>Presses the left mouse button at one place on the screen and moves on to another, before a window notices either.</summary>
    public static void Drag(Vector2 from, Vector2 to)
    {
        const int Press = 4;
        var display = XOpenDisplay(0);
        var root = XDefaultRootWindow(display);
        XWarpPointer(display, 0, root, 0, 0, 0, 0, (int)from.X, (int)from.Y);
        // On a desktop, the game's window lies within its frame.
        var window = root;
        for (var next = root; next != 0; XQueryPointer(display, window, out _, out next, out _, out _, out _, out _, out _)) window = next;
        XSendEvent(display, window, 0, 0, new ButtonPress { Type = Press, Window = window, Button = 1 });
        XWarpPointer(display, 0, root, 0, 0, 0, 0, (int)to.X, (int)to.Y);
        XSync(display, 0);
        XCloseDisplay(display);
    }

    sealed class Magnifier : IDisposable
    {
        readonly nint display = XOpenDisplay(0);

        public Magnifier(float scale)
        {
            var wish = Encoding.ASCII.GetBytes($"Xft.dpi:\t{scale * 96:0}\n");
            XChangeProperty(display, XDefaultRootWindow(display), Wishes, Letters, 8, 0, wish, wish.Length);
            XSync(display, 0);
        }

        public void Dispose()
        {
            XDeleteProperty(display, XDefaultRootWindow(display), Wishes);
            XCloseDisplay(display);
        }
    }

    [OneTimeSetUp]
    public void Open()
    {
        if (!OperatingSystem.IsLinux() || !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"))) return;
        try
        {
            // Without -noreset, it starts anew after each window, and may then refuse the next one.
            server = Process.Start(new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 1920x1080x24 -nolisten tcp -noreset")
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            });
        }
        catch (Win32Exception) { }
        if (server?.StandardOutput.ReadLine() is { } number) SetVariable("DISPLAY", ":" + number, 1);
        else missing = true;
    }

    [OneTimeTearDown]
    public void Close()
    {
        server?.Kill();
        server?.Dispose();
    }
}
