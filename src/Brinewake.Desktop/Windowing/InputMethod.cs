using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brinewake.Desktop.Windowing;

/// <summary>
/// Switches the input method for Chinese, Japanese or Korean on Windows off while no text field has the focus. Otherwise it would take the keys of
/// the game's shortcuts.
/// </summary>
sealed class InputMethod
{
    const int Off = 0, Usual = 0x10;

    bool? isOn;

    /// <summary>
    /// Whether the game also receives the keys that an input method takes. On Windows it does not, and Linux only has a method if this variable
    /// names one.
    /// </summary>
    public static bool SharesKeys { get; } =
        OperatingSystem.IsMacOS() || Environment.GetEnvironmentVariable("XMODIFIERS")?.Contains("@im=", StringComparison.Ordinal) == true;

    /// <summary>Must be called on the window's own thread.</summary>
    public unsafe void Follow(bool isTyping)
    {
        if (isTyping == isOn || !OperatingSystem.IsWindows()) return;
        isOn = isTyping;
        ImmAssociateContextEx((nint)Raylib.GetWindowHandle(), 0, isTyping ? Usual : Off);
    }

    [DllImport("imm32")] static extern int ImmAssociateContextEx(nint window, nint context, int flags);
}
