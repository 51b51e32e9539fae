using System.Runtime.InteropServices;

namespace Brinewake.Desktop.Windowing;

/// <summary>What drivers and libraries have taken and given back.</summary>
static partial class NativeHeap
{
    /// <summary>The C library of Linux keeps free pages between those in use unless it is asked for them.</summary>
    public static void Trim()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { _ = malloc_trim(0); }
        catch (Exception missing) when (missing is DllNotFoundException or EntryPointNotFoundException) { } // Not every Linux has this library.
    }

    [LibraryImport("libc")] private static partial int malloc_trim(nint pad);
}
