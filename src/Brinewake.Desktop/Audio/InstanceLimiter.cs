namespace Brinewake.Desktop.Audio;

/// <summary>
/// Decides which of many equal sounds are heard. In a melee or under the fire of many guns, single blows and shots can no longer be told apart. One
/// recording of several is then played now and then, so that the battle stays lively without becoming a noise.
/// </summary>
sealed class InstanceLimiter
{
    /// <summary>Equal sounds within this time are played once, since together they would only be louder.</summary>
    const double SameMoment = 0.05;
    /// <summary>A sound that is wanted this often within about <see cref="Memory"/> seconds is heard as several.</summary>
    const double Many = 3, Memory = 0.5;

    sealed class Kind { public double Wanted = double.NegativeInfinity, Free = double.NegativeInfinity, Count; }
    readonly Dictionary<string, Kind> kinds = [];

    /// <summary>Returns the recording to play, or null if the sound is already heard enough.</summary>
    public string? Choose(string id, SoundInfo info, IReadOnlyDictionary<string, SoundInfo> known, double now)
    {
        if (!kinds.TryGetValue(id, out var kind)) kinds[id] = kind = new();
        kind.Count = kind.Count * Math.Exp((kind.Wanted - now) / Memory) + 1;
        kind.Wanted = now;
        if (now < kind.Free) return null;
        var several = kind.Count >= Many ? known.GetValueOrDefault(info.Many) : null;
        kind.Free = now + Math.Max(SameMoment, (several ?? info).Rest);
        return several == null ? id : info.Many;
    }

    /// <summary>Another world has a clock of its own.</summary>
    public void Forget() => kinds.Clear();
}
