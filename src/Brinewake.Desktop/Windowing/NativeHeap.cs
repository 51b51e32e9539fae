using System.Runtime.InteropServices;

namespace Brinewake.Desktop.Windowing;

/// <summary>Memory allocated outside .NET by drivers and libraries.</summary>
static partial class NativeHeap
{
    /// <summary>On Linux the C library only returns unused pages between used ones on request.</summary>
    public static void Trim()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { _ = malloc_trim(0); }
        catch (Exception missing) when (missing is DllNotFoundException or EntryPointNotFoundException) { } // Not every Linux has this library.
    }

    [LibraryImport("libc")] private static partial int malloc_trim(nint pad);
}
