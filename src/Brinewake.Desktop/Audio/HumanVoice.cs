namespace Brinewake.Desktop.Audio;

/// <summary>Somebody who calls a word: the buzz and the breath of his throat resound in his mouth, which moves from letter to letter.</summary>
sealed class HumanVoice
{
    /// <summary>The lowest resonances of the mouth in Hz, how loud the throat sounds, and how much breath is heard.</summary>
    readonly record struct Letter(double First, double Second, double Third, double Tone = 1, double Breath = 0.12)
    {
        public static Letter Between(Letter one, Letter next, double part) => new(
            double.Lerp(one.First, next.First, part), double.Lerp(one.Second, next.Second, part), double.Lerp(one.Third, next.Third, part),
            double.Lerp(one.Tone, next.Tone, part), double.Lerp(one.Breath, next.Breath, part));
    }

    /// <summary>The higher resonances hardly move. They let a shout be heard over the sea.</summary>
    const double Fourth = 3300, Fifth = 4000;
    /// <summary>How far the pitch wavers, and how fast.</summary>
    const double Waver = 0.03, WaverPace = 0.01;

    static readonly Dictionary<char, Letter> alphabet = new()
    {
        ['a'] = new(800, 1250, 2600),
        ['e'] = new(560, 1800, 2550),
        ['i'] = new(330, 2200, 2950),
        ['o'] = new(560, 880, 2500),
        ['u'] = new(370, 920, 2300),
        ['r'] = new(380, 1150, 1650, 0.5),
        ['m'] = new(260, 1050, 2200, 0.3, 0),
    };

    readonly Letter[] letters;
    readonly int samples;
    readonly Dice dice;
    /// <summary>Everybody's mouth has another size.</summary>
    readonly double size;
    readonly double[] breath = new double[Synthesiser.Grain];
    Oscillator throat = new(Wave.Saw);
    Resonance first, second, third, fourth, fifth;
    double waver, last;
    int at;

    /// <param name="words">Separated by commas; he chooses one.</param>
    /// <param name="samples">How long it takes. The last letter is held.</param>
    public HumanVoice(string words, int samples, Dice dice)
    {
        (this.samples, this.dice, size) = (samples, dice, dice.Range(0.92, 1.12));
        var all = words.Split(',');
        var word = all[dice.Next() % all.Length];
        // An h is only breath, with the mouth already open for the next letter.
        letters = [.. word.Select((letter, place) => letter == 'h' ? alphabet[word[place + 1]] with { Tone = 0, Breath = 0.4 } : alphabet[letter])];
    }

    /// <summary>Each h needs a letter after it.</summary>
    public static bool CanSay(string words) => words.Split(',')
        .All(word => word.Length > 0 && word.Zip(word[1..] + ' ').All(two => alphabet.ContainsKey(two.First == 'h' ? two.Second : two.First)));

    public void Fill(Span<double> piece, double pitch)
    {
        var place = Math.Min((double)at / samples * letters.Length, letters.Length - 1);
        var next = Math.Min((int)place + 1, letters.Length - 1);
        // The mouth moves quickly and then rests.
        var mouth = Letter.Between(letters[(int)place], letters[next], double.Clamp((place - (int)place) * 2 - 1, 0, 1));
        first.Tune(mouth.First * size, 130);
        second.Tune(mouth.Second * size, 170);
        third.Tune(mouth.Third * size, 130);
        if (at == 0)
        {
            fourth.Tune(Fourth * size, 160);
            fifth.Tune(Fifth * size, 220);
        }
        waver += (dice.Range(-1, 1) - waver) * WaverPace;
        throat.Fill(piece, pitch * (1 + waver * Waver / Math.Sqrt(WaverPace)));
        dice.Fill(breath);
        for (var i = 0; i < piece.Length; i++)
        {
            var air = piece[i] * mouth.Tone + breath[i] * mouth.Breath;
            // A shout contains more high tones than the buzz alone.
            (piece[i], last) = (air - last * 0.97, air);
            breath[i] = piece[i] * 0.08;
        }
        first.Run(piece);
        second.Run(piece);
        third.Run(piece);
        fourth.Run(piece);
        fifth.Run(piece);
        for (var i = 0; i < piece.Length; i++) piece[i] += breath[i];
        at += piece.Length;
    }

    struct Resonance
    {
        double strength, back, further, one, two;

        public void Tune(double frequency, double width)
        {
            further = -Math.Exp(-Math.Tau * width / Synthesiser.Rate);
            back = 2 * Math.Exp(-Math.PI * width / Synthesiser.Rate) * Math.Cos(Math.Tau * frequency / Synthesiser.Rate);
            strength = 1 - back - further;
        }

        public void Run(Span<double> piece)
        {
            // Local variables are faster here than fields.
            var (before, earlier) = (one, two);
            foreach (ref var value in piece)
            {
                value = value * strength + earlier * further + before * back;
                (earlier, before) = (before, value);
            }
            (one, two) = (before, earlier);
        }
    }
}
