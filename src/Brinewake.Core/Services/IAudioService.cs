/*
 * Plays sounds by id, at a position in the world if one is given, and has separate calls for the
 * music of the lobby, campaign, skirmishes, dialogs and battles.
 */
namespace Brinewake.Core.Services;

public interface IAudioService
{
    void SetCategoryVolume(string categoryName, float value);
    void Play(string audioId);
    void Play(string audioId, Vector3 position);
    void Stop(string audioId, float fadeOutLength);
    void PlayLobbyMusic();
    void PlayCampaignMusic();
    void PlaySkirmishMusic();
    void PlayDialogMusic(string audioId);
    void PlayBattleMusic(string audioId);
    void PlayBoardingSound();
    void StopAll();
    void ImmediateStopAll();
    void StopBattleMusic();
    void PauseBaseMusicAndAmbient();
    void UnpasePlayedMusic();
    void MuteSound(bool value);
}
