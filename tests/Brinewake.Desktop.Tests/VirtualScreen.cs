using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Brinewake.Desktop.Tests;

/// <summary>Starts a virtual screen for tests on computers without one. Opening a window without any screen would end the whole process.</summary>
[SetUpFixture]
public sealed class VirtualScreen
{
    Process? server;

    // The window library reads the process's real environment, of which .NET only has a copy.
    [DllImport("libc", EntryPoint = "setenv")]
    static extern int SetVariable(string name, string value, int overwrite);

    static bool missing;

    /// <summary>Skips a test that needs a window if none can be opened.</summary>
    public static void Need()
    {
        if (missing) Assert.Ignore("This test needs a screen: start it on a desktop, or install Xvfb.");
    }

    [OneTimeSetUp]
    public void Open()
    {
        if (!OperatingSystem.IsLinux() || !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"))) return;
        try
        {
            server = Process.Start(new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 1920x1080x24 -nolisten tcp")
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
