/*
 * Keeps the sounds that are on in a list instead of making any noise. Both Play overloads and the
 * dialog and battle music add an id, Stop takes it out again and the two StopAll methods empty the
 * list. Calls with an empty body leave no trace.
 */
namespace Brinewake.Game.Tests;

/// <summary>Only records which sounds it was asked to play.</summary>
public sealed class SilentAudio : IAudioService
{
    public readonly Dictionary<string, float> Volumes = [];
    public readonly List<string> Played = [];

    public void SetCategoryVolume(string categoryName, float value) => Volumes[categoryName] = value;
    public void Play(string audioId) => Played.Add(audioId);
    public void Play(string audioId, Vector3 position) => Played.Add(audioId);
    /// <summary>
    /// Takes out one entry, so a sound played twice stays listed once. An unknown id changes
    /// nothing.
    /// </summary>
    public void Stop(string audioId, float fadeOutLength) => Played.Remove(audioId);
    public void PlayLobbyMusic() { }
    public void PlayCampaignMusic() { }
    public void PlaySkirmishMusic() { }
    public void PlayDialogMusic(string audioId) => Played.Add(audioId);
    public void PlayBattleMusic(string audioId) => Played.Add(audioId);
    public void PlayBoardingSound() { }
    public void StopAll() => Played.Clear();
    public void ImmediateStopAll() => Played.Clear();
    public void StopBattleMusic() { }
    public void PauseBaseMusicAndAmbient() { }
    public void UnpasePlayedMusic() { }
    public void MuteSound(bool value) { }
}
