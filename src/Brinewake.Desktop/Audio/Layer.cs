namespace Brinewake.Desktop.Audio;

/// <summary>One voice of a sound. The words of a recipe have the same names; content/sounds explains them.</summary>
sealed record Layer(Wave Wave)
{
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
    public double Drive { get; init; }
    public (double Rate, double Depth) Tremolo { get; init; }
    public (double Rate, double Depth) Vibrato { get; init; }
    public (int Times, double Every, double Jitter) Repeat { get; init; } = (1, 0, 0);
    public double Tempo { get; init; } = 120;
    /// <summary>Notes with their beats: "C4/1 -/2 F#3/0.5", joined by commas.</summary>
    public string? Notes { get; init; }
    /// <summary>Four signs a beat: x is loud, o soft, a dot is a rest.</summary>
    public string? Beats { get; init; }

    /// <summary>When the tone begins, and how each time.</summary>
    public IEnumerable<Strike> Strikes(Dice dice) => Notes != null ? Melody(Notes) : Beats != null ? Rhythm(Beats) : Repeats(dice);

    IEnumerable<Strike> Melody(string notes)
    {
        var at = At;
        foreach (var note in notes.Split(','))
        {
            var parts = note.Split('/');
            var length = Recipe.Number(parts[1]) * 60 / Tempo;
            if (parts[0] != "-") yield return new(at, 1, new(PitchOf(parts[0])), Math.Max(Hold, length / 2), Pan);
            at += length;
        }
    }

    IEnumerable<Strike> Rhythm(string beats)
    {
        for (var i = 0; i < beats.Length; i++)
            if (beats[i] != '.') yield return new(At + i * 15 / Tempo, beats[i] == 'x' ? 1 : 0.45, Pitch, Hold, Pan);
    }

    IEnumerable<Strike> Repeats(Dice dice)
    {
        if (Repeat.Times == 1) yield return new(At, 1, Pitch, Hold, Pan);
        else
            for (var i = 0; i < Repeat.Times; i++)
            {
                var detune = dice.Range(0.9, 1.1);
                yield return new(At + i * Repeat.Every + dice.Range(0, Repeat.Jitter), dice.Range(0.6, 1), new(Pitch.From * detune, Pitch.To * detune), Hold, dice.Range(-Pan, Pan));
            }
    }

    static double PitchOf(string note)
    {
        var steps = "C D EF G A B".IndexOf(note[0]) + (note.Contains('#') ? 1 : 0);
        return 440 * Math.Pow(2, (steps - 9) / 12.0 + note[^1] - '4');
    }
}
