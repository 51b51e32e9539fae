using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brinewake.Desktop.Windowing;

/// <summary>Receives raylib's log messages.</summary>
static unsafe class RaylibLog
{
    const string NoScreen = "Brinewake needs a screen with OpenGL 3.3, and found none. A newer driver for the graphics card may bring it.";
    const string OtherSdk = "Windows on Arm runs the game with the .NET SDK for x64.";

    // "GL: " matches the errors of WGL, NSGL and EGL.
    static readonly string[] failures = ["GLFW: Failed to initialize", "GL: ", "GLX: "];

    // Ends with the cause, such as "X11: Failed to load Xlib". raylib's own message, which follows, does not contain it.
    static string lastError = "";

    public static void Listen()
    {
        try { Raylib.SetTraceLogLevel(TraceLogLevel.Warning); }
        catch (DllNotFoundException)
        {
            // On Arm this only exists for Macs, but the game can be built everywhere.
            FatalMessage.Show($"raylib, which opens the game's window, is not made for {RuntimeInformation.RuntimeIdentifier}. {OtherSdk}");
            Environment.Exit(1);
        }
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
