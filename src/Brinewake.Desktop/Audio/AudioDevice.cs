using Raylib_cs;

namespace Brinewake.Desktop.Audio;

/// <summary>
/// Opens the system's audio device, now or as soon as there is one. Has its own thread, since opening and closing can take long, and so that music
/// continues while the game loads.
/// </summary>
sealed class AudioDevice : IDisposable
{
    const int Look = 10;
    static readonly TimeSpan pause = TimeSpan.FromSeconds(2), longestPause = TimeSpan.FromSeconds(16), longestGoodbye = TimeSpan.FromSeconds(1);

    readonly Thread thread;
    readonly ManualResetEventSlim ended = new();
    volatile LoopMixer? loops;

    public AudioDevice()
    {
        thread = new(Run) { IsBackground = true, Name = "Sound", Priority = ThreadPriority.Highest };
        thread.Start();
    }

    /// <summary>Null while no device is open. Only in between may sounds be loaded or played.</summary>
    public LoopMixer? Loops => loops;

    /// <summary>Closes the device and opens it again. All sounds must have been unloaded.</summary>
    public void Reopen() => loops = null;

    void Run()
    {
        for (var wait = pause; !ended.IsSet; ended.Wait(wait))
        {
            if (!SoundServer.MayHaveDevice()) continue;
            Raylib.InitAudioDevice();
            if (!Raylib.IsAudioDeviceReady())
            {
                // Each failure costs some memory and, on Linux, an open file.
                if (wait < longestPause) wait *= 2;
                continue;
            }
            wait = pause;
            using (var mixer = loops = new())
                while (loops != null && !ended.IsSet)
                    if (!mixer.TrySupply()) Thread.Sleep(Look);
            SoundServer.CloseDevice();
        }
    }

    public void Dispose()
    {
        ended.Set();
        thread.Join(longestGoodbye);
    }
}
