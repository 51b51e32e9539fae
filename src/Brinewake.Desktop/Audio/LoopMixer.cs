using Raylib_cs;

namespace Brinewake.Desktop.Audio;

/// <summary>Plays all loops in one stream. Volumes change gradually, which avoids clicks.</summary>
sealed unsafe class LoopMixer : IDisposable
{
    /// <summary>raylib buffers two such blocks, so a change is audible after about 0.2 to 0.4 seconds.</summary>
    const int PieceFrames = 8192;
    const int ManyTries = 200;

    readonly AudioStream stream;
    readonly Lock gate = new();
    readonly List<Loop> loops = [];
    readonly float[] mix = new float[PieceFrames * 2];
    volatile int triesInVain;

    public LoopMixer()
    {
        Raylib.SetAudioStreamBufferSizeDefault(PieceFrames);
        stream = Raylib.LoadAudioStream(Synthesiser.Rate, 32, 2);
        Raylib.PlayAudioStream(stream);
    }

    /// <summary>
    /// Whether the device has gone: it has requested nothing for seconds, although it needs even silence. Tries are counted rather than time, which
    /// also passes while the computer sleeps.
    /// </summary>
    public bool IsStuck => triesInVain > ManyTries;

    /// <param name="restarts">Whether the loop starts from its beginning rather than where it was last heard.</param>
    /// <param name="leader">If set, the loop starts where this one is. They stay together if this one is as long, or twice as long.</param>
    public Loop Play(Recording recording, bool restarts, Loop? leader)
    {
        lock (gate)
        {
            var loop = new Loop(recording, StartOf(recording, restarts, leader));
            loops.Add(loop);
            return loop;
        }
    }

    internal static long StartOf(Recording recording, bool restarts, Loop? leader) => leader?.At % recording.Length ?? (restarts ? 0 : recording.LeftAt);

    /// <summary>Returns false if the device needs nothing yet.</summary>
    public bool TrySupply()
    {
        if (!Raylib.IsAudioStreamProcessed(stream))
        {
            triesInVain++;
            return false;
        }
        triesInVain = 0;
        Array.Clear(mix);
        lock (gate) loops.RemoveAll(loop => !loop.AddTo(mix));
        fixed (float* piece = mix) Raylib.UpdateAudioStream(stream, piece, PieceFrames);
        return true;
    }

    public void Dispose() => Raylib.UnloadAudioStream(stream);
}
