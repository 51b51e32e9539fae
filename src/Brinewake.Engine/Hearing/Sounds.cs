namespace Brinewake.Engine.Hearing;

/// <summary>Every sound that plays now. The desktop makes the list audible; tests read it.</summary>
public sealed class Sounds
{
    readonly List<PlayingSound> playing = [];
    readonly Dictionary<string, float> volumes = [];

    /// <summary>All sounds there are; an id that is missing here plays nothing.</summary>
    public IReadOnlyDictionary<string, SoundInfo> Known { get; set; } = new Dictionary<string, SoundInfo>();
    /// <summary>Takes them anew from the disk. What plays already goes on as it is.</summary>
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
