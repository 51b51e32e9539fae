namespace Brinewake.Lobby.Intro;

/// <summary>One shot of a film, with its own camera. Its timeline determines when the next shot begins; its animations may run longer.</summary>
public sealed class FilmShot : Component, ISample
{
    IAudioService? audioService;

    public bool IsOver { get; private set; }

    void Construct(IAudioService? audioService) => this.audioService = audioService;

    /// <summary>Starts all animations of the shot.</summary>
    public void Play()
    {
        foreach (var part in Object.FindAll<Animator>())
        {
            part.Play(part.Clips[0].Name);
            part.Object.Get<ClipTracks>()?.Pose();
        }
    }

    public void Finish() => IsOver = true;

    public void PlaySound(SoundKey audioId) => audioService?.Play(audioId);

    void ISample.ShowSample() => Play();
}
