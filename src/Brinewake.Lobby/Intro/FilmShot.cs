namespace Brinewake.Lobby.Intro;

/// <summary>One scene of a film, with a camera of its own. Its time line tells when the next one is due; what moves in it may go on.</summary>
public sealed class FilmShot : Component, ISample
{
    IAudioService? audioService;

    public bool IsOver { get; private set; }

    void Construct(IAudioService? audioService) => this.audioService = audioService;

    /// <summary>Everything in it begins to move.</summary>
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
