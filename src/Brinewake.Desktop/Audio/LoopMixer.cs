using Raylib_cs;

namespace Brinewake.Desktop.Audio;

/// <summary>Plays all loops on its own thread, so that music continues while the game loads. Volumes change gradually, which avoids clicks.</summary>
sealed unsafe class LoopMixer : IDisposable
{
    /// <summary>raylib buffers two such blocks, so a change is audible after about 0.2 to 0.4 seconds.</summary>
    const int PieceFrames = 8192, Look = 10;

    readonly AudioStream stream;
    readonly Thread thread;
    readonly Lock gate = new();
    readonly List<Loop> loops = [];
    readonly float[] mix = new float[PieceFrames * 2];
    volatile bool closing;

    public LoopMixer()
    {
        Raylib.SetAudioStreamBufferSizeDefault(PieceFrames);
        stream = Raylib.LoadAudioStream(Synthesiser.Rate, 32, 2);
        Raylib.PlayAudioStream(stream);
        thread = new(Run) { IsBackground = true, Name = "Music", Priority = ThreadPriority.Highest };
        thread.Start();
    }

    public Loop Play(Recording recording)
    {
        var loop = new Loop(recording);
        lock (gate) loops.Add(loop);
        return loop;
    }

    void Run()
    {
        while (!closing)
            if (Raylib.IsAudioStreamProcessed(stream)) Supply();
            else Thread.Sleep(Look);
    }

    void Supply()
    {
        Array.Clear(mix);
        lock (gate) loops.RemoveAll(loop => !loop.AddTo(mix));
        fixed (float* piece = mix) Raylib.UpdateAudioStream(stream, piece, PieceFrames);
    }

    public void Dispose()
    {
        closing = true;
        thread.Join();
        Raylib.UnloadAudioStream(stream);
    }
}
