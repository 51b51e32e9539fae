using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brinewake.Desktop.Audio;

/// <summary>The sound server of Linux desktops, PulseAudio or PipeWire, which may start later than the game, end or return.</summary>
static class SoundServer
{
    const int Ready = 4, DoNotStart = 1, Urgent = 23;
    static readonly TimeSpan patience = TimeSpan.FromMilliseconds(100);
    static bool wasThere;

    /// <summary>
    /// Whether it is worth trying to open a device, since raylib loses some memory each time that it fails. A sound card is only used directly if
    /// there has never been a server: one that returns could not use the card otherwise.
    /// </summary>
    public static bool MayHaveDevice()
    {
        if (!OperatingSystem.IsLinux()) return true;
        var isThere = IsThere();
        wasThere |= isThere;
        return isThere || !wasThere && Directory.Exists("/dev/snd") && Directory.EnumerateFiles("/dev/snd", "pcm*p").Any();
    }

    static bool IsThere()
    {
        try
        {
            var loop = pa_mainloop_new();
            var context = pa_context_new(pa_mainloop_get_api(loop), "Brinewake");
            _ = pa_context_connect(context, 0, DoNotStart, 0);
            int state;
            while ((state = pa_context_get_state(context)) is > 0 and < Ready) _ = pa_mainloop_iterate(loop, 1, 0);
            pa_context_disconnect(context);
            pa_context_unref(context);
            pa_mainloop_free(loop);
            return state == Ready;
        }
        catch (DllNotFoundException) { return false; }
    }

    /// <summary>After a server has ended, raylib's own thread would wait for it forever if no signal interrupted it.</summary>
    public static void CloseDevice()
    {
        using var heard = OperatingSystem.IsLinux() ? PosixSignalRegistration.Create((PosixSignal)Urgent, _ => { }) : null;
        var name = Thread.CurrentThread.Name!;
        using var timer = heard == null ? null : new Timer(_ => Interrupt(name), null, patience, patience);
        Raylib.CloseAudioDevice();
    }

    /// <summary>Threads inherit the name of the one that has started them.</summary>
    static void Interrupt(string name)
    {
        foreach (var task in Directory.EnumerateDirectories("/proc/self/task"))
        {
            try
            {
                if (File.ReadAllText(Path.Combine(task, "comm")).TrimEnd() != name) continue;
                _ = tgkill(Environment.ProcessId, int.Parse(Path.GetFileName(task)), Urgent);
            }
            catch (Exception gone) when (gone is IOException or EntryPointNotFoundException) { }
        }
    }

    const string Pulse = "libpulse.so.0";
    [DllImport(Pulse)] static extern nint pa_mainloop_new();
    [DllImport(Pulse)] static extern nint pa_mainloop_get_api(nint loop);
    [DllImport(Pulse)] static extern int pa_mainloop_iterate(nint loop, int wait, nint result);
    [DllImport(Pulse)] static extern void pa_mainloop_free(nint loop);
    [DllImport(Pulse)] static extern nint pa_context_new(nint api, string name);
    [DllImport(Pulse)] static extern int pa_context_connect(nint context, nint server, int flags, nint spawn);
    [DllImport(Pulse)] static extern int pa_context_get_state(nint context);
    [DllImport(Pulse)] static extern void pa_context_disconnect(nint context);
    [DllImport(Pulse)] static extern void pa_context_unref(nint context);
    [DllImport("libc")] static extern int tgkill(int process, int thread, int signal);
}
