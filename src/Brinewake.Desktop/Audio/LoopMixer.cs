using Raylib_cs;

namespace Brinewake.Desktop.Audio;

/// <summary>Plays all loops from a thread of its own: music goes on while the game loads, and no change of it is sudden enough to click.</summary>
sealed unsafe class LoopMixer : IDisposable
{
    /// <summary>raylib keeps two such pieces, so a change is heard after a fifth of a second or two.</summary>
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
