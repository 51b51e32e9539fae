using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brinewake.Desktop.Windowing;

/// <summary>Receives raylib's log messages.</summary>
static unsafe class RaylibLog
{
    const string NoScreen = "Brinewake needs a screen with OpenGL 3.3, and found none. A newer driver for the graphics card may bring it.";

    // "GL: " matches the errors of WGL, NSGL and EGL.
    static readonly string[] failures = ["GLFW: Failed to initialize", "GL: ", "GLX: "];

    // Ends with the cause, such as "X11: Failed to load Xlib". raylib's own message, which follows, does not contain it.
    static string lastError = "";

    public static void Listen()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Hear);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(int level, sbyte* text, sbyte* arguments)
    {
        var message = Logging.GetLogMessage((nint)text, (nint)arguments);
        if (message.StartsWith("GLFW: Error")) lastError = message;
        // raylib would continue without a window and crash at its first call to the missing driver.
        if (!Raylib.IsWindowReady() && failures.Any(message.Contains))
        {
            FatalMessage.Show($"{NoScreen}\n{lastError}");
            Environment.Exit(1);
        }
        if (level >= (int)TraceLogLevel.Error) Console.Error.WriteLine(message);
    }
}
