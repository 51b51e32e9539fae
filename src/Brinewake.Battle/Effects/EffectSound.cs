namespace Brinewake.Battle.Effects;

/// <summary>Plays a sound each time the effect on the same object starts to be seen.</summary>
public sealed class EffectSound : Component
{
    public required SoundKey sound;

    Effect effect = null!;
    int startsHeard;
    IAudioService? audioPlayer;
    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    protected override void OnCreated() => effect = Object.Get<Effect>()!;

    // Some effects are started and hidden again before anybody has seen them.
    protected override void OnFrame(float seconds)
    {
        if (!effect.Playing || effect.Starts == startsHeard) return;
        startsHeard = effect.Starts;
        audioPlayer?.Play(sound, Object.WorldPosition);
    }
}
