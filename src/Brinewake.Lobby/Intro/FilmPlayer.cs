namespace Brinewake.Lobby.Intro;

/// <summary>Plays a film that the game draws itself: its shots, each dissolving into the next.</summary>
public sealed class FilmPlayer : Component, IVideoPlayer
{
    const float Dissolve = 0.6f;

    IAudioService? audioService;
    FilmShot[] film = [];

    public event Action? Prepared, Ended, Failed;

    public Template<FilmShot>[] shots = [];
    public SoundKey music;
    /// <summary>Where the shots stand.</summary>
    public required SceneObject set;
    /// <summary>Hides the screen while the film is made ready, and opens when it begins.</summary>
    public required Group curtain;
    /// <summary>Keeps the last picture of a shot in sight while the next one begins.</summary>
    public required Group still;

    void Construct(IAudioService? audioService) => this.audioService = audioService;

    protected override void OnCreated() => set.Active = still.Object.Active = false;

    public void Prepare()
    {
        try { film = [.. shots.Select(shot => shot.Copy(set))]; }
        catch (Exception fault) when (fault is KeyNotFoundException or ContentException)
        {
            World.Log.Warn("The film is left out: " + fault.Message);
            Failed?.Invoke();
            return;
        }
        Run(ShowUnseen());
    }

    /// <summary>What has been drawn once comes without a halt the next time.</summary>
    IEnumerator<Wait> ShowUnseen()
    {
        yield return Wait.Until(() => curtain.Alpha >= 1);
        set.Active = true;
        yield return Wait.Frame;
        foreach (var shot in film) shot.Object.Active = false;
        Prepared?.Invoke();
    }

    public void Play() => Run(Show());

    IEnumerator<Wait> Show()
    {
        audioService?.PlayBattleMusic(music);
        Tween(1, 0, Dissolve, alpha => curtain.Alpha = alpha);
        for (var i = 0; i < film.Length; i++)
        {
            if (i > 0)
            {
                still.Object.Active = true;
                still.Alpha = 1;
                yield return Wait.Frame;
                film[i - 1].Object.Active = false;
                Tween(1, 0, Dissolve, alpha => still.Alpha = alpha).Then(() => still.Object.Active = false);
            }
            film[i].Object.Active = true;
            film[i].Play();
            yield return Wait.Until(() => film[i].IsOver);
        }
        Ended?.Invoke();
    }
}
