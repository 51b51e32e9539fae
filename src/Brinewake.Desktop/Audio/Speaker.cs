using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brinewake.Desktop.Audio;

/// <summary>
/// Makes a world's list of playing sounds audible. Without a sound device it does nothing, and nobody notices but the ear.
/// </summary>
public sealed class Speaker : IDisposable
{
    const float SoftenedVolume = 0.3f, VolumeSeconds = 0.4f;
    /// <summary>What could not begin at once is better left out than heard late.</summary>
    const float LatestStart = 0.25f;
    /// <summary>Loops are handed on once a frame; they must not break off while one takes long.</summary>
    const float LongestFrame = 0.75f;
    /// <summary>Equal sounds so close together would only be louder.</summary>
    const double SameMoment = 0.05;

    readonly Recordings? recordings;
    readonly Dictionary<string, Sound> sounds = [];
    readonly Dictionary<PlayingSound, Voice> voices = [];
    readonly Dictionary<string, double> begun = [];
    readonly List<PlayingSound> ended = [];
    readonly Dice dice = new(1);
    float loudness = 1;
    World? heard;

    public Speaker(string folder)
    {
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return;
        Raylib.SetAudioStreamBufferSizeDefault((int)(Synthesiser.Rate * LongestFrame));
        recordings = new(folder);
    }

    /// <summary>What is wrong with the recipes of a folder.</summary>
    public static IEnumerable<string> Faults(string folder)
    {
        foreach (var file in Directory.EnumerateFiles(folder, "*.txt"))
        {
            var fault = "";
            try { Recipe.Read(File.ReadLines(file)); }
            catch (Exception bad) when (bad is FormatException or ArgumentException) { fault = bad.Message; }
            if (fault.Length > 0) yield return $"sounds/{Path.GetFileName(file)}(1,1): {fault}";
        }
    }

    public bool IsSilent => recordings == null;
    /// <summary>Quieter while the player looks at another window.</summary>
    public bool Softened { get; set; }
    /// <summary>Where sounds with a place are heard from. Without it they come from the middle.</summary>
    public Camera? Ear { get; set; }

    /// <summary>Once a frame, after the world's own.</summary>
    public void Update(World world, float seconds)
    {
        if (IsSilent) return;
        var wanted = Softened ? SoftenedVolume : 1;
        loudness += Math.Clamp(wanted - loudness, -seconds / VolumeSeconds, seconds / VolumeSeconds);
        foreach (var sound in voices.Keys)
            if (sound.Ended || world != heard) ended.Add(sound);
        foreach (var sound in ended)
        {
            voices[sound].Stop();
            voices.Remove(sound);
        }
        ended.Clear();
        heard = world;
        for (var i = 0; i < world.Sounds.Playing.Count; i++)
        {
            var sound = world.Sounds.Playing[i];
            if (!voices.TryGetValue(sound, out var voice) && !sound.Paused && Begin(sound, world.RealTime) is { } begins) voices[sound] = voice = begins;
            if (voice != null) Tell(world, sound, voice);
        }
    }

    /// <summary>Null while the recording is still being made.</summary>
    Voice? Begin(PlayingSound sound, double now)
    {
        if (!sound.Info.Loop && (sound.At > LatestStart || now - begun.GetValueOrDefault(sound.Id, -1) < SameMoment)) return Voice.Unheard;
        if (recordings!.Find(sound.Id) is not { } recording) return null;
        if (sound.Info.Loop) return new LoopVoice(recording);
        begun[sound.Id] = now;
        if (!sounds.TryGetValue(sound.Id, out var loaded)) sounds[sound.Id] = loaded = Load(recording);
        return new ShotVoice(loaded, (float)dice.Range(1 - recording.Vary, 1 + recording.Vary));
    }

    void Tell(World world, PlayingSound sound, Voice voice)
    {
        var (near, pan) = Heard(sound);
        voice.Update(sound.Paused, sound.Volume * sound.Fade * world.Sounds.Volume(sound.Info.Category) * loudness * near, pan);
    }

    /// <summary>How loud and from which side: from the left edge of the picture to the right one, softer beyond it.</summary>
    (float Volume, float Pan) Heard(PlayingSound sound)
    {
        if (Ear == null || (sound.On is { Destroyed: false } on ? on.WorldPosition : sound.Place) is not { } place) return (1, 0);
        var seen = Ear.ToScreen(place);
        var side = (seen.X / Ear.Screen.X - 0.5f) * 2;
        return (1 / Math.Max(1, MathF.Abs(side)), Math.Clamp(side, -1, 1) * 0.6f);
    }

    static Sound Load(Recording recording)
    {
        var wave = Raylib.LoadWaveFromMemory(".wav", recording.ToWav());
        var sound = Raylib.LoadSoundFromWave(wave);
        Raylib.UnloadWave(wave);
        return sound;
    }

    public void Dispose()
    {
        if (IsSilent) return;
        foreach (var voice in voices.Values) voice.Stop();
        foreach (var sound in sounds.Values) Raylib.UnloadSound(sound);
        Raylib.CloseAudioDevice();
    }

    class Voice
    {
        public static readonly Voice Unheard = new();
        public virtual void Update(bool pause, float volume, float pan) { }
        public virtual void Stop() { }
        /// <summary>raylib counts from the right (0) to the left (1).</summary>
        protected static float Side(float pan) => 0.5f - pan / 2;
    }

    /// <summary>An alias shares the samples, so that shots may overlap.</summary>
    sealed class ShotVoice : Voice
    {
        readonly Sound alias;
        bool paused;

        public ShotVoice(Sound sound, float pitch)
        {
            alias = Raylib.LoadSoundAlias(sound);
            Raylib.SetSoundPitch(alias, pitch);
            Raylib.SetSoundVolume(alias, 0);
            Raylib.PlaySound(alias);
        }

        public override void Update(bool pause, float volume, float pan)
        {
            Raylib.SetSoundVolume(alias, volume);
            Raylib.SetSoundPan(alias, Side(pan));
            if (pause == paused) return;
            paused = pause;
            if (pause) Raylib.PauseSound(alias); else Raylib.ResumeSound(alias);
        }

        public override void Stop()
        {
            Raylib.StopSound(alias);
            Raylib.UnloadSoundAlias(alias);
        }
    }

    /// <summary>A stream reads its file from memory as it goes, so the bytes must stay in place until it ends.</summary>
    sealed unsafe class LoopVoice : Voice
    {
        readonly Music music;
        GCHandle held;
        bool paused;

        public LoopVoice(Recording recording)
        {
            var bytes = recording.ToWav();
            held = GCHandle.Alloc(bytes, GCHandleType.Pinned);
            using var kind = ".wav".ToAnsiBuffer();
            music = Raylib.LoadMusicStreamFromMemory(kind.AsPointer(), (byte*)held.AddrOfPinnedObject(), bytes.Length);
            music.Looping = true;
            Raylib.SetMusicVolume(music, 0);
            Raylib.PlayMusicStream(music);
        }

        public override void Update(bool pause, float volume, float pan)
        {
            Raylib.SetMusicVolume(music, volume);
            Raylib.SetMusicPan(music, Side(pan));
            if (pause != paused)
            {
                paused = pause;
                if (pause) Raylib.PauseMusicStream(music); else Raylib.ResumeMusicStream(music);
            }
            Raylib.UpdateMusicStream(music);
        }

        public override void Stop()
        {
            Raylib.UnloadMusicStream(music);
            held.Free();
        }
    }
}
