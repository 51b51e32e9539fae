namespace Brinewake.Core.Services;

/// <summary>
/// Decides what music and ambience play together. The lobby's own go on where they were, once the music that covered them has ended.
/// </summary>
public sealed class ToolkitAudioPlayer(World world) : IAudioService
{
    const float BASE_FADE_IN_OUT_TIME = 0.5f, BattleFade = 6, AlternativeFade = 1;

    PlayingSound? baseMusic, baseAmbient, alternativeMusic, dialogMusic;
    string dialogMusicId = "";
    PlayingSound[] playedAudioObjects = [];

    Sounds Sounds => world.Sounds;
    static bool IsThere(PlayingSound? sound) => sound is { Ended: false };

    public void SetCategoryVolume(string categoryName, float value) => Sounds.SetVolume(categoryName, value);
    public void MuteSound(bool value) => Sounds.Muted = value;
    public void Play(string audioId) => Sounds.Play(audioId);
    public void Play(string audioId, Vector3 position) => Sounds.Play(audioId, place: position);

    public void Stop(string audioId, float fadeOutLength)
    {
        foreach (var sound in Heard(audioId)) sound.Stop(fadeOutLength);
    }

    IEnumerable<PlayingSound> Heard(string audioId) => Sounds.Playing.Where(sound => sound.Id == audioId && !sound.Paused && !sound.Ended);

    public void PlayLobbyMusic()
    {
        alternativeMusic?.Stop(BASE_FADE_IN_OUT_TIME);
        Resume(ref baseMusic, "music_port");
        Resume(ref baseAmbient, "amb_port");
    }

    void Resume(ref PlayingSound? layer, string audioId)
    {
        if (IsThere(layer)) layer!.Paused = false;
        else layer = Sounds.Play(audioId);
    }

    public void PauseBaseMusicAndAmbient()
    {
        if (baseMusic != null) baseMusic.Paused = true;
        if (baseAmbient != null) baseAmbient.Paused = true;
    }

    public void PlayCampaignMusic() => PlayAlternativeMusic("music_campaign");
    public void PlaySkirmishMusic() => PlayAlternativeMusic("music_enemy");

    void PlayAlternativeMusic(string audioId)
    {
        PauseBaseMusicAndAmbient();
        if (IsThere(alternativeMusic) && alternativeMusic!.Id == audioId) return;
        alternativeMusic?.Stop(BASE_FADE_IN_OUT_TIME);
        alternativeMusic = Sounds.Play(audioId);
    }

    public void PlayBoardingSound() => alternativeMusic = Sounds.Play("boardind_loop");

    public void PlayBattleMusic(string audioId)
    {
        baseMusic = Heard(audioId).LastOrDefault() ?? baseMusic;
        baseAmbient = Heard("amb_battle").LastOrDefault() ?? baseAmbient;
        if (!IsThere(baseMusic)) baseMusic = Sounds.Play(audioId);
        if (!IsThere(baseAmbient)) baseAmbient = Sounds.Play("amb_battle");
    }

    public void StopBattleMusic()
    {
        baseMusic?.Stop(BattleFade);
        baseAmbient?.Stop(BattleFade);
        alternativeMusic?.Stop(AlternativeFade);
    }

    public void StopAll()
    {
        baseMusic?.Stop(BASE_FADE_IN_OUT_TIME);
        baseAmbient?.Stop(BASE_FADE_IN_OUT_TIME);
        alternativeMusic?.Stop(BASE_FADE_IN_OUT_TIME);
    }

    public void ImmediateStopAll() => Sounds.StopAll();

    /// <summary>Pauses everything else for a story; <see cref="UnpasePlayedMusic"/> lets it go on.</summary>
    public void PlayDialogMusic(string audioId)
    {
        dialogMusicId = audioId;
        playedAudioObjects = [.. Sounds.Playing.Where(sound => !sound.Paused && !sound.Ended)];
        foreach (var sound in playedAudioObjects)
            if (sound.Id == audioId) dialogMusic = sound;
            else sound.Paused = true;
        if (!IsThere(dialogMusic)) dialogMusic = Sounds.Play(audioId);
    }

    public void UnpasePlayedMusic()
    {
        foreach (var sound in playedAudioObjects)
            if (sound.Id == dialogMusicId) dialogMusic = null;
            else sound.Paused = false;
        playedAudioObjects = [];
        dialogMusic?.Stop(BASE_FADE_IN_OUT_TIME);
    }
}
