/*
 * Lists one button per known sound, looping sounds first and then by id, and plays a sound on a
 * click. LoadSounds reloads the sounds and then rebuilds the list from them.
 */
namespace Brinewake.Lobby.Developers.Trials;

/// <summary>Plays every sound of the game, and replaces it by a sound file of the same name.</summary>
public sealed class ToolkitAudioLoader : Component
{
    const float FadeSeconds = 0.3f;
    static readonly string folder = Path.Combine(Folders.Content, "sounds");

    public required SceneObject sounds;
    public required Template<Button> soundTemplate;

    protected override void OnCreated() => Show();

    public void LoadSounds()
    {
        World.Sounds.Reload();
        Show();
    }

    void Show()
    {
        // Show runs again after each reload, so without this every sound would be listed twice.
        sounds.DestroyChildren();
        foreach (var (id, info) in World.Sounds.Known.OrderByDescending(sound => sound.Value.Loop).ThenBy(sound => sound.Key, StringComparer.Ordinal))
        {
            var button = soundTemplate.Copy(sounds);
            button.Object.Name = button.Object.Find<Text>()!.Value = id;
            button.Object.Find<SceneObject>("loop")!.Active = info.Loop;
            // Marks the sounds for which the folder has a file.
            button.Object.Find<SceneObject>("file")!.Active = SoundFiles.Find(folder, id) != null;
            // Each pass has its own id, so each button keeps its own sound.
            button.Clicked += () => World.Sounds.Play(id);
        }
    }

    public void Silence() => World.Sounds.StopAll(FadeSeconds);
}
