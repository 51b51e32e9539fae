namespace Brinewake.Core.Services;

/// <summary>Decides which music and ambience play together. After temporary music has ended, the lobby's own continues where it was.</summary>
public sealed class ToolkitAudioPlayer(World world) : IAudioService
{
    const float BASE_FADE_IN_OUT_TIME = 0.5f, BattleFade = 6, AlternativeFade = 1;

    /// <summary>Each battle music has a second part with this ending, which joins it when boarding begins.</summary>
    const string Boarding = "_boarding";

    PlayingSound? baseMusic, baseAmbient, alternativeMusic, boardingMusic, dialogMusic;
    string dialogMusicId = "";
    PlayingSound[] playedAudioObjects = [];

    Sounds Sounds => world.Sounds;
    IEnumerable<PlayingSound> Heard => Sounds.Playing.Where(sound => !sound.Paused && !sound.Ended);

    public void SetCategoryVolume(string categoryName, float value) => Sounds.SetVolume(categoryName, value);
    public void MuteSound(bool value) => Sounds.Muted = value;
    public void Play(string audioId) => Sounds.Play(audioId);
    public void Play(string audioId, Vector3 position) => Sounds.Play(audioId, place: position);

    public void Stop(string audioId, float fadeOutLength)
    {
        foreach (var sound in Heard.Where(sound => sound.Id == audioId)) sound.Stop(fadeOutLength);
    }

    public void PlayLobbyMusic() => SetBase("music_port", "amb_port");
    public void PlayBattleMusic(string audioId) => SetBase(audioId, "amb_battle");

    /// <summary>Replaces the base music. The previous place's music keeps playing until this call, however long the loading took.</summary>
    void SetBase(string music, string ambient)
    {
        alternativeMusic?.Stop(BASE_FADE_IN_OUT_TIME);
        boardingMusic?.Stop(BASE_FADE_IN_OUT_TIME);
        Change(ref baseMusic, music);
        Change(ref baseAmbient, ambient);
    }

    /// <summary>A piece that is still fading out is resumed, so that it never plays twice at once.</summary>
    void Change(ref PlayingSound? layer, string audioId)
    {
        if (layer?.Id != audioId) layer?.Stop(BASE_FADE_IN_OUT_TIME);
        layer = Sounds.Playing.LastOrDefault(sound => sound.Id == audioId && !sound.Ended);
        if (layer == null) layer = Sounds.Play(audioId);
        else layer.Resume(BASE_FADE_IN_OUT_TIME);
    }

    public void PauseBaseMusicAndAmbient()
    {
        baseMusic?.Pause(BASE_FADE_IN_OUT_TIME);
        baseAmbient?.Pause(BASE_FADE_IN_OUT_TIME);
    }

    public void PlayCampaignMusic() => PlayAlternativeMusic("music_campaign");
    public void PlaySkirmishMusic() => PlayAlternativeMusic("music_enemy");

    void PlayAlternativeMusic(string audioId)
    {
        PauseBaseMusicAndAmbient();
        Change(ref alternativeMusic, audioId);
    }

    public void PlayBoardingSound()
    {
        Change(ref alternativeMusic, "boardind_loop");
        if (baseMusic is { Ended: false, Stopping: false }) Change(ref boardingMusic, baseMusic.Id + Boarding);
    }

    public void StopBattleMusic()
    {
        baseMusic?.Stop(BattleFade);
        baseAmbient?.Stop(BattleFade);
        boardingMusic?.Stop(AlternativeFade);
        alternativeMusic?.Stop(AlternativeFade);
    }

    public void StopAll()
    {
        baseMusic?.Stop(BASE_FADE_IN_OUT_TIME);
        baseAmbient?.Stop(BASE_FADE_IN_OUT_TIME);
        boardingMusic?.Stop(BASE_FADE_IN_OUT_TIME);
        alternativeMusic?.Stop(BASE_FADE_IN_OUT_TIME);
    }

    public void ImmediateStopAll() => Sounds.StopAll();

    /// <summary>Pauses everything else during a story dialog; <see cref="UnpasePlayedMusic"/> resumes it.</summary>
    public void PlayDialogMusic(string audioId)
    {
        dialogMusicId = audioId;
        playedAudioObjects = [.. Heard.Where(sound => !sound.Stopping)];
        foreach (var sound in playedAudioObjects)
            if (sound.Id == audioId) dialogMusic = sound;
            else sound.Pause(BASE_FADE_IN_OUT_TIME);
        Change(ref dialogMusic, audioId);
    }

    /// <summary>Music that already played before the dialog, as on the map, is left running.</summary>
    public void UnpasePlayedMusic()
    {
        foreach (var sound in playedAudioObjects)
            if (sound.Id == dialogMusicId) dialogMusic = null;
            else sound.Resume(BASE_FADE_IN_OUT_TIME);
        playedAudioObjects = [];
        dialogMusic?.Stop(BASE_FADE_IN_OUT_TIME);
    }
}
