using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Brinewake.Desktop.Tests;

/// <summary>A screen for tests on a machine without one.</summary>
[SetUpFixture]
public sealed class VirtualScreen
{
    Process? server;

    // The window library reads the real environment, which .NET only copies.
    [DllImport("libc", EntryPoint = "setenv")]
    static extern int SetVariable(string name, string value, int overwrite);

    [OneTimeSetUp]
    public void Open()
    {
        if (!OperatingSystem.IsLinux() || !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"))) return;
        server = Process.Start(new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 1920x1080x24 -nolisten tcp") { RedirectStandardOutput = true, RedirectStandardError = true })!;
        SetVariable("DISPLAY", ":" + server.StandardOutput.ReadLine(), 1);
    }

    [OneTimeTearDown]
    public void Close()
    {
        server?.Kill();
        server?.Dispose();
    }
}
