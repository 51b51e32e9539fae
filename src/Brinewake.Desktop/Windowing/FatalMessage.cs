using System.Runtime.InteropServices;

namespace Brinewake.Desktop.Windowing;

/// <summary>
/// Tells why the game ends when it has no window of its own. On Windows it only has a console if it was started from one; otherwise a message
/// box appears.
/// </summary>
public static class FatalMessage
{
    const int Caller = -1, MostLines = 8;
    const uint ErrorSign = 0x10, InFront = 0x50000;

    /// <summary>Must be called before anything is written to the console.</summary>
    public static void JoinConsole()
    {
        if (OperatingSystem.IsWindows()) AttachConsole(Caller);
    }

    public static void Show(string text)
    {
        Console.Error.WriteLine(text);
        if (!OperatingSystem.IsWindows() || GetConsoleWindow() != 0) return;
        MessageBox(0, string.Join('\n', text.Split('\n').Take(MostLines)), "Brinewake", ErrorSign | InFront);
    }

    [DllImport("kernel32")] static extern int AttachConsole(int process);
    [DllImport("kernel32")] static extern nint GetConsoleWindow();
    [DllImport("user32", EntryPoint = "MessageBoxW", CharSet = CharSet.Unicode)]
    static extern int MessageBox(nint owner, string text, string title, uint kind);
}
