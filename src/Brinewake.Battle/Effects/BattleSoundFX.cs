namespace Brinewake.Battle.Effects;

/// <summary>Combines guns of one type that fire at the same moment into a single, fuller sound from the middle of them.</summary>
public sealed class BattleSoundFX : Component, ISceneService
{
    const double soundInterval = 0.01;
    const string Shot = "_shot", Volley = "_multishot", Hit = "_hit";

    sealed class CannonSound { public double Start; public int Count; public Vector3 Places; }
    readonly Dictionary<WeaponType, CannonSound> cannonSounds = [];
    IAudioService audioPlayer = null!;
    void Construct(IAudioService audioPlayer) => this.audioPlayer = audioPlayer;

    public void PlaySound(WeaponType weaponType, Vector3 place)
    {
        if (!cannonSounds.TryGetValue(weaponType, out var sound)) sound = cannonSounds[weaponType] = new();
        if (sound.Count++ == 0) (sound.Start, sound.Places) = (World.RealTime, Vector3.Zero);
        sound.Places += place;
    }

    protected override void OnFrame(float seconds)
    {
        foreach (var (type, sound) in cannonSounds)
        {
            if (sound.Count == 0 || World.RealTime - sound.Start <= soundInterval) continue;
            audioPlayer.Play(ConvertTypeToSoundId(type) + (sound.Count > 1 ? Volley : Shot), sound.Places / sound.Count);
            sound.Count = 0;
        }
    }

    /// <summary>Not called yet: a hit sounds like its effect or like what it struck.</summary>
    public void PlayHitSound(WeaponType weaponType, Vector3 hitPosition) => audioPlayer.Play(ConvertTypeToSoundId(weaponType) + Hit, hitPosition);

    /// <summary>The ids of all gun sounds.</summary>
    public static IEnumerable<string> Sounds =>
        from type in Enum.GetValues<WeaponType>() from moment in new[] { Shot, Volley, Hit } select ConvertTypeToSoundId(type) + moment;

    static string ConvertTypeToSoundId(WeaponType type) => type == WeaponType.Machinegun ? "machinegun" : "coulevrine";
}
