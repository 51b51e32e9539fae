using System.Runtime.InteropServices;

namespace Brinewake.Desktop.Windowing;

/// <summary>
/// Why the game ends, where it has no window to tell it in. Windows gives such a program no console unless somebody has typed its name there;
/// then a small window of the system's own has to do.
/// </summary>
public static class LastWords
{
    const int Caller = -1, MostLines = 8;
    const uint ErrorSign = 0x10, InFront = 0x50000;

    /// <summary>Before anything is written.</summary>
    public static void JoinConsole()
    {
        if (OperatingSystem.IsWindows()) AttachConsole(Caller);
    }

    public static void Say(string text)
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
