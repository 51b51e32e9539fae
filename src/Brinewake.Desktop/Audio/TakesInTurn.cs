using Raylib_cs;

namespace Brinewake.Desktop.Audio;

/// <summary>The versions of a short sound. Playing them in turn uses all equally often and never the same one twice in a row.</summary>
sealed class TakesInTurn(Recording recording)
{
    readonly Sound?[] loaded = new Sound?[recording.Takes];
    int next;

    public Sound Next()
    {
        var take = next;
        next = (next + 1) % loaded.Length;
        return loaded[take] ??= Load(recording.Take(take));
    }

    static Sound Load(Recording take)
    {
        var wave = Raylib.LoadWaveFromMemory(".wav", take.ToWav());
        var sound = Raylib.LoadSoundFromWave(wave);
        Raylib.UnloadWave(wave);
        return sound;
    }

    public void Unload()
    {
        foreach (var sound in loaded) if (sound is { } take) Raylib.UnloadSound(take);
    }
}
