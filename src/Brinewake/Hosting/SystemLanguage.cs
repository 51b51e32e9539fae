/*
 * Asks the operating system for the user's language and keeps only the language part, in lower
 * case. Windows and macOS answer through native calls, other systems through environment
 * variables. A source that finds nothing returns null, which Find turns into "en".
 */
using System.Runtime.InteropServices;

namespace Brinewake.Program.Hosting;

/// <summary>The system's language without its country, such as "de". Each operating system stores it elsewhere.</summary>
static class SystemLanguage
{
    const string Foundation = "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation";
    const int LongestName = 85;
    const uint Utf8 = 0x08000100;

    public static string Find()
    {
        var name = OperatingSystem.IsWindows() ? OfWindows() : OperatingSystem.IsMacOS() ? OfMac() : OfEnvironment();
        // Cuts at the first separator, so "de_DE.UTF-8" and "de-DE" both become "de".
        return name?.Split('-', '_', '.', '@')[0].ToLowerInvariant() ?? "en";
    }

    /// <summary>
    /// The first variable with a value wins, so LC_ALL overrides LANG, but an empty LC_ALL is
    /// passed over.
    /// </summary>
    static string? OfEnvironment() =>
        new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(Environment.GetEnvironmentVariable).FirstOrDefault(value => !string.IsNullOrEmpty(value));

    static string? OfWindows()
    {
        var name = new char[LongestName];
        // The call returns 0 on failure. The buffer is longer than the usual name, so its unused
        // zeros are trimmed.
        return LocaleName(GetUserDefaultUILanguage(), name, name.Length, 0) > 0 ? new string(name).TrimEnd('\0') : null;
    }

    static string? OfMac()
    {
        // The caller owns this array and has to release it. The string inside belongs to the
        // array, so it is read before the release and not released itself.
        var languages = CFLocaleCopyPreferredLanguages();
        if (languages == 0) return null;
        try
        {
            var name = new byte[LongestName];
            return CFArrayGetCount(languages) > 0 && CFStringGetCString(CFArrayGetValueAtIndex(languages, 0), name, name.Length, Utf8) != 0
                ? System.Text.Encoding.UTF8.GetString(name) : null;
        }
        finally { CFRelease(languages); }
    }

    [DllImport("kernel32")] static extern ushort GetUserDefaultUILanguage();
    [DllImport("kernel32", EntryPoint = "LCIDToLocaleName", CharSet = CharSet.Unicode)]
    static extern int LocaleName(uint language, [Out] char[] name, int length, uint flags);
    [DllImport(Foundation)] static extern nint CFLocaleCopyPreferredLanguages();
    [DllImport(Foundation)] static extern nint CFArrayGetCount(nint array);
    [DllImport(Foundation)] static extern nint CFArrayGetValueAtIndex(nint array, nint index);
    [DllImport(Foundation)] static extern byte CFStringGetCString(nint text, [Out] byte[] buffer, nint size, uint encoding);
    [DllImport(Foundation)] static extern void CFRelease(nint thing);
}
