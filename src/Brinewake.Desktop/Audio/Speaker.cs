using Raylib_cs;

namespace Brinewake.Desktop.Audio;

/// <summary>Plays the sounds of a world. Without an audio device it does nothing.</summary>
public sealed class Speaker : IDisposable
{
    const float SoftenedVolume = 0.3f, VolumeSeconds = 0.4f;
    /// <summary>A sound that could not start within this time is left out.</summary>
    const float LatestStart = 0.25f;
    /// <summary>When more sounds than these are heard, new ones of the scene are softer, or a battle with many guns would be deafening.</summary>
    const int Crowd = 5;
    /// <summary>How loud music and the scene's other sounds are while a decisive one is heard, and how long they take to change.</summary>
    const float BehindLead = 0.45f, LeadSeconds = 0.3f;

    readonly string folder;
    readonly AudioDevice device = new();
    Recordings? recordings;
    readonly Dictionary<string, TakesInTurn> sounds = [];
    /// <summary>Sounds replaced by Reload that may still be playing.</summary>
    readonly List<TakesInTurn> outdated = [];
    readonly Dictionary<PlayingSound, Voice> voices = [];
    readonly InstanceLimiter limiter = new();
    readonly List<PlayingSound> ended = [];
    /// <summary>Voices that the game has stopped but that are still fading out.</summary>
    readonly List<Voice> leaving = [];
    readonly Dice dice = new(1);
    float loudness = 1, behind = 1;
    bool isMusicAwaited;
    World? heard;

    public Speaker(string folder) => this.folder = folder;

    /// <summary>Returns the faults in the recipes of a folder.</summary>
    public static IEnumerable<string> Faults(string folder)
    {
        foreach (var file in Directory.EnumerateFiles(folder, "*.txt"))
        {
            var (fault, line) = ("", 0);
            try { Recipe.Read(File.ReadLines(file).Select(text => (text, line++).text)); }
            catch (IndexOutOfRangeException) { fault = "the length in seconds is missing"; }
            catch (Exception bad) when (bad is FormatException or ArgumentException) { fault = bad.Message; }
            if (fault.Length > 0) yield return $"sounds/{Path.GetFileName(file)}({line},1): {fault}";
        }
    }

    public void Reload()
    {
        if (recordings == null) return;
        recordings = new(folder);
        outdated.AddRange(sounds.Values);
        sounds.Clear();
    }

    /// <summary>The camera from which positioned sounds are heard. Without it they are centred.</summary>
    public Camera? Ear { get; set; }

    /// <summary>Call once per frame, after the world's own update.</summary>
    public void Update(World world, float seconds)
    {
        if (device.Loops is { IsStuck: true })
        {
            Release();
            device.Reopen();
        }
        if (device.Loops == null) return;
        recordings ??= new(folder);
        var wanted = world.Display.HasFocus ? 1 : world.Display.QuietBehind ? 0 : SoftenedVolume;
        loudness += Math.Clamp(wanted - loudness, -seconds / VolumeSeconds, seconds / VolumeSeconds);
        behind += Math.Clamp((IsLed(world.Sounds.Playing) ? BehindLead : 1) - behind, -seconds / LeadSeconds, seconds / LeadSeconds);
        isMusicAwaited = IsMusicAwaited(world.Sounds.Playing);
        foreach (var sound in voices.Keys)
            if (sound.Ended && !MustGoOn(sound) || world != heard) ended.Add(sound);
        foreach (var sound in ended)
        {
            voices.Remove(sound, out var voice);
            voice!.Stop(isCut: sound.At < sound.Info.Seconds);
            leaving.Add(voice);
        }
        ended.Clear();
        leaving.RemoveAll(voice => voice.TryRelease());
        if (world != heard) limiter.Forget();
        heard = world;
        for (var i = 0; i < world.Sounds.Playing.Count; i++)
        {
            var sound = world.Sounds.Playing[i];
            if (!voices.TryGetValue(sound, out var voice) && !sound.StandsStill && Begin(sound, world) is { } begins)
                voices[sound] = voice = begins;
            if (voice != null && !MustGoOn(sound)) Tell(world, sound, voice);
        }
    }

    static bool IsLed(IReadOnlyList<PlayingSound> playing)
    {
        for (var i = 0; i < playing.Count; i++) if (playing[i] is { Info.Leads: true, Ended: false }) return true;
        return false;
    }

    bool IsMusicAwaited(IReadOnlyList<PlayingSound> playing)
    {
        for (var i = 0; i < playing.Count; i++)
            if (playing[i] is { Paused: false, Stopping: false, Info: { Loop: true, Category: SoundFiles.MusicCategory } } next
                && !voices.ContainsKey(next))
                return true;
        return false;
    }

    /// <summary>Whether the last music continues, because the next one is still being created.</summary>
    bool MustGoOn(PlayingSound sound) =>
        isMusicAwaited && sound.Info is { Loop: true, Category: SoundFiles.MusicCategory } && (sound.Paused || sound.Stopping);

    /// <summary>Null while the recording is still being created.</summary>
    Voice? Begin(PlayingSound sound, World world)
    {
        if (!sound.Info.Loop && sound.At > LatestStart) return Voice.Unheard;
        if (recordings!.Find(sound.Id) is not { } recording) return null;
        if (sound.Info.Loop) return new LoopVoice(device.Loops!.Play(recording, sound.Info.Restarts, Leader(sound.Info.With)));
        var chosen = limiter.Choose(sound.Id, sound.Info, world.Sounds.Known, world.RealTime);
        return chosen != null && recordings.Find(chosen) is { } shot ? Shoot(chosen, shot, IsInScene(sound) ? Share() : 1) : Voice.Unheard;
    }

    ShotVoice Shoot(string id, Recording recording, float share)
    {
        if (!sounds.TryGetValue(id, out var takes)) sounds[id] = takes = new(recording);
        return new(takes.Next(), (float)dice.Range(1 - recording.Vary, 1 + recording.Vary), share);
    }

    /// <summary>The volume at which one more sound of the scene leaves the whole about as loud as it is.</summary>
    float Share()
    {
        var shots = 1;
        foreach (var voice in voices.Values) if (voice is ShotVoice) shots++;
        return MathF.Sqrt(MathF.Min(1, (float)Crowd / shots));
    }

    /// <summary>The loop with this name that was started last.</summary>
    Loop? Leader(string id)
    {
        if (id.Length == 0) return null;
        Loop? leader = null;
        foreach (var (sound, voice) in voices) if (sound.Id == id && voice is LoopVoice { Loop: var loop }) leader = loop;
        return leader;
    }

    static bool IsInScene(PlayingSound sound) => sound is { Info.Leads: false } and not { Place: null, On: null };

    /// <summary>The battle's music still fades out beneath the tune of its result, which has another pace.</summary>
    static bool GivesWay(PlayingSound sound) => IsInScene(sound) || sound.Info is { Loop: true, Category: SoundFiles.MusicCategory };

    void Tell(World world, PlayingSound sound, Voice voice)
    {
        var (near, pan) = Heard(sound);
        // Music pauses while muted and continues from the same point.
        voice.Update(sound.StandsStill || sound.Info.Loop && loudness == 0,
            sound.Volume * sound.Fade * world.Sounds.Volume(sound.Info.Category) * loudness * near * (GivesWay(sound) ? behind : 1), pan);
    }

    /// <summary>Volume and panning from the sound's position on the screen. Sounds beyond its edges are softer.</summary>
    (float Volume, float Pan) Heard(PlayingSound sound)
    {
        if (Ear == null || (sound.On is { Destroyed: false } on ? on.WorldPosition : sound.Place) is not { } place) return (1, 0);
        var seen = Ear.ToScreen(place);
        var side = (seen.X / Ear.Screen.X - 0.5f) * 2;
        // Two ships that fight fill only the middle of the screen, so the sides must already differ there.
        return (1 / Math.Max(1, MathF.Abs(side)), MathF.Sin(Math.Clamp(side, -1, 1) * MathF.PI / 2) * 0.6f);
    }

    void Release()
    {
        leaving.AddRange(voices.Values);
        foreach (var voice in leaving) voice.Release();
        foreach (var sound in sounds.Values.Concat(outdated)) sound.Unload();
        voices.Clear();
        leaving.Clear();
        sounds.Clear();
        outdated.Clear();
    }

    public void Dispose()
    {
        Release();
        device.Dispose();
    }

    class Voice
    {
        public static readonly Voice Unheard = new();
        public virtual void Update(bool pause, float volume, float pan) { }
        /// <param name="isCut">Whether the sound has not reached its end and must fade out.</param>
        public virtual void Stop(bool isCut) { }
        /// <summary>Returns true once the voice can no longer be heard.</summary>
        public virtual bool TryRelease() => true;
        public virtual void Release() { }
        /// <summary>raylib counts from 0 on the right to 1 on the left.</summary>
        protected static float Side(float pan) => 0.5f - pan / 2;
    }

    /// <summary>Uses an alias that shares the samples, so that several shots can overlap.</summary>
    sealed class ShotVoice : Voice
    {
        const float Silent = 0.01f;

        readonly Sound alias;
        readonly float share;
        bool paused, isCut;
        float volume;

        public ShotVoice(Sound sound, float pitch, float share)
        {
            this.share = share;
            alias = Raylib.LoadSoundAlias(sound);
            Raylib.SetSoundPitch(alias, pitch);
            Raylib.SetSoundVolume(alias, 0);
            Raylib.PlaySound(alias);
        }

        public override void Update(bool pause, float volume, float pan)
        {
            Raylib.SetSoundVolume(alias, this.volume = volume * share);
            Raylib.SetSoundPan(alias, Side(pan));
            if (pause == paused) return;
            paused = pause;
            if (pause) Raylib.PauseSound(alias); else Raylib.ResumeSound(alias);
        }

        public override void Stop(bool isCut) => this.isCut = isCut;

        public override bool TryRelease()
        {
            if (isCut) Raylib.SetSoundVolume(alias, volume /= 2);
            if (isCut ? volume > Silent && !paused : Raylib.IsSoundPlaying(alias)) return false;
            Release();
            return true;
        }

        public override void Release()
        {
            Raylib.StopSound(alias);
            Raylib.UnloadSoundAlias(alias);
        }
    }

    sealed class LoopVoice(Loop loop) : Voice
    {
        public Loop Loop => loop;
        public override void Update(bool pause, float volume, float pan) =>
            (loop.Held, loop.Left, loop.Right) = (pause, volume * Math.Min(1, 1 - pan), volume * Math.Min(1, 1 + pan));
        public override void Stop(bool isCut) => loop.Ended = true;
    }
}
