using System.ComponentModel;
using System.Diagnostics;

namespace Brinewake.Desktop.Windowing;

/// <summary>Opens links, which the game has already checked, in the system's default program.</summary>
static class SystemLinks
{
    public static bool Open(Uri address, Log log)
    {
        try
        {
            Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
            return true;
        }
        catch (Exception fault) when (fault is Win32Exception or InvalidOperationException)
        {
            log.Warn($"{address} could not be opened: {fault.Message}");
            return false;
        }
    }
}
