using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Brinewake.Desktop.Tests;

/// <summary>A screen for tests on a machine without one, if it can make one. Opening a window without any would end the whole process.</summary>
[SetUpFixture]
public sealed class VirtualScreen
{
    Process? server;

    // The window library reads the real environment, which .NET only copies.
    [DllImport("libc", EntryPoint = "setenv")]
    static extern int SetVariable(string name, string value, int overwrite);

    static bool missing;

    /// <summary>Passes over a window test where no window can open.</summary>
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
