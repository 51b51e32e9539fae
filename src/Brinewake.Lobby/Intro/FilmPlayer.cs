namespace Brinewake.Lobby.Intro;

/// <summary>Plays a film rendered by the game itself, shot by shot with cross-fades.</summary>
public sealed class FilmPlayer : Component, IVideoPlayer
{
    const float Dissolve = 0.6f;

    IAudioService? audioService;
    FilmShot[] film = [];

    public event Action? Prepared, Ended, Failed;

    public Template<FilmShot>[] shots = [];
    public SoundKey music;
    /// <summary>Parent of the shots.</summary>
    public required SceneObject set;
    /// <summary>Covers the screen while the film is prepared, and opens when it starts.</summary>
    public required Group curtain;
    /// <summary>Shows the last picture of a shot while the next one begins.</summary>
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

    /// <summary>Draws each shot once behind the curtain, so that it does not stutter when it is played.</summary>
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
