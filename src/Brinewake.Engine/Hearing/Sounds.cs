namespace Brinewake.Engine.Hearing;

/// <summary>All sounds now playing. The desktop makes them audible; tests read the list.</summary>
public sealed class Sounds
{
    readonly List<PlayingSound> playing = [];
    readonly Dictionary<string, float> volumes = [];

    /// <summary>All sounds that exist; an id missing here plays nothing.</summary>
    public IReadOnlyDictionary<string, SoundInfo> Known { get; set; } = new Dictionary<string, SoundInfo>();
    /// <summary>Reads the sounds from disk again. Those already playing are not affected.</summary>
    public Action Reload { get; set; } = () => { };
    public IReadOnlyList<PlayingSound> Playing => playing;
    public bool Muted { get; set; }

    public float Volume(string category) => Muted ? 0 : volumes.GetValueOrDefault(category, 1);
    public void SetVolume(string category, float volume) => volumes[category] = Math.Clamp(volume, 0, 1);

    public PlayingSound? Play(string id, SceneObject? on = null, Vector3? place = null, float volume = 1)
    {
        if (!Known.TryGetValue(id, out var info)) return null;
        var sound = new PlayingSound(id, info) { On = on, Place = place, Volume = volume };
        playing.Add(sound);
        return sound;
    }

    public void StopAll(float fadeSeconds = 0)
    {
        foreach (var sound in playing) sound.Stop(fadeSeconds);
    }

    internal void Advance(float realSeconds)
    {
        foreach (var sound in playing) sound.Advance(realSeconds);
        playing.RemoveAll(static sound => sound.Ended);
    }
}
