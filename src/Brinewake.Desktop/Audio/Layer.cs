namespace Brinewake.Desktop.Audio;

/// <summary>One voice of a sound. The properties have the same names as the words in a recipe; content/sounds explains them.</summary>
sealed record Layer(Wave Wave)
{
    /// <summary>If set, each strike is this whole sound instead of a tone, performed anew.</summary>
    public Recipe? Sound { get; init; }
    public double At { get; init; }
    public Glide Pitch { get; init; } = new(440);
    public double Attack { get; init; } = 0.001;
    public double Hold { get; init; }
    public double Decay { get; init; } = 0.2;
    public Pass Pass { get; init; }
    public Glide Cut { get; init; } = new(1000);
    public double Sharp { get; init; } = 0.7;
    public double Gain { get; init; } = 1;
    public double Pan { get; init; }
    /// <summary>Doubles the voice, with one copy tuned slightly higher and one lower.</summary>
    public double Wide { get; init; }
    public double Drive { get; init; }
    public (double Rate, double Depth) Tremolo { get; init; }
    public (double Rate, double Depth) Vibrato { get; init; }
    public (int Times, double Every, double Jitter) Repeat { get; init; } = (1, 0, 0);
    public double Tempo { get; init; } = 120;
    /// <summary>The share of its length for which a note is held before it decays.</summary>
    public double Held { get; init; } = 0.5;
    /// <summary>Notes with their length in beats, such as "C4/1,-/2,F#3/0.5,C4+E4+G4/2". Bars are separated by vertical lines.</summary>
    public string? Notes { get; init; }
    /// <summary>What a voice calls, such as "hurra". Of several words, separated by commas, each strike chooses one.</summary>
    public string Says { get; init; } = "a";
    /// <summary>Four characters per beat: x is loud, o is soft, a dot is a rest.</summary>
    public string? Beats { get; init; }
    /// <summary>How often the tune or the rhythm is played before it ends.</summary>
    public int Times { get; init; } = 1;

    /// <summary>When and how the voice is played.</summary>
    public IEnumerable<Strike> Strikes(Dice dice)
    {
        var strikes = Notes != null ? Melody(string.Join('|', Enumerable.Repeat(Notes, Times)), dice)
            : Beats != null ? Rhythm(string.Concat(Enumerable.Repeat(Beats, Times)), dice) : Repeats(dice);
        return Wide == 0 ? strikes : strikes.SelectMany(strike => new[] { Beside(strike, -Wide), Beside(strike, Wide) });
    }

    /// <summary>The same voice struck a little differently. No two blows on the same plank sound alike.</summary>
    public Layer Differently(Dice dice)
    {
        var (tune, colour) = (dice.Range(0.95, 1.05), dice.Range(0.85, 1.18));
        return this with
        {
            Pitch = new(Pitch.From * tune, Pitch.To * tune),
            Cut = new(Cut.From * colour, Cut.To * colour),
            Decay = Decay * dice.Range(0.8, 1.25),
            Gain = Gain * dice.Range(0.75, 1.3),
        };
    }

    static Strike Beside(Strike strike, double wide)
    {
        var detune = 1 + wide * 0.003;
        return strike with
        {
            Pitch = new(strike.Pitch.From * detune, strike.Pitch.To * detune),
            Pan = Math.Clamp(strike.Pan + wide, -1, 1),
            Loudness = strike.Loudness * 0.7,
        };
    }

    /// <summary>The first note of a bar is slightly louder, chords are strummed, and small random differences make it sound human.</summary>
    IEnumerable<Strike> Melody(string notes, Dice dice)
    {
        var at = At;
        foreach (var bar in notes.Split('|', StringSplitOptions.RemoveEmptyEntries))
            foreach (var (place, note) in bar.Split(',').Index())
            {
                var parts = note.Split('/');
                var (length, loudness, late) =
                    (Recipe.Number(parts[1]) * 60 / Tempo, dice.Range(0.92, 1) * (place == 0 ? 1 : 0.88), dice.Range(0, 0.008));
                if (parts[0] != "-")
                    foreach (var (i, tone) in parts[0].Split('+').Index())
                        yield return new(at + late + i * 0.012, loudness, new(PitchOf(tone)), Math.Max(Hold, length * Held), Pan);
                at += length;
            }
    }

    IEnumerable<Strike> Rhythm(string beats, Dice dice)
    {
        for (var i = 0; i < beats.Length; i++)
            if (beats[i] != '.')
                yield return new(At + i * 15 / Tempo + dice.Range(0, 0.005), (beats[i] == 'x' ? 1 : 0.45) * dice.Range(0.88, 1), Pitch, Hold, Pan);
    }

    IEnumerable<Strike> Repeats(Dice dice)
    {
        if (Repeat.Times == 1) yield return new(At, 1, Pitch, Hold, Pan);
        else
            for (var i = 0; i < Repeat.Times; i++)
            {
                var detune = dice.Range(0.9, 1.1);
                yield return new(At + i * Repeat.Every + dice.Range(0, Repeat.Jitter), dice.Range(0.6, 1),
                    new(Pitch.From * detune, Pitch.To * detune), Hold, dice.Range(-Pan, Pan));
            }
    }

    static double PitchOf(string note)
    {
        var steps = "C D EF G A B".IndexOf(note[0]) + (note.Contains('#') ? 1 : 0);
        return 440 * Math.Pow(2, (steps - 9) / 12.0 + note[^1] - '4');
    }
}
