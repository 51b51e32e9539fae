/*
 * Turns the text files that describe sounds into recipes, each with a list of layers. Indentation
 * gives the structure: a line without it starts a recipe, one to three spaces add a layer to the
 * latest recipe, and four or more add bars to the latest layer. The words of a line are folded
 * from left to right over an immutable record, so a later word overrides an earlier one. Reading
 * depends on order, since lines attach to what stands last and a layer can name only sounds
 * already read from the same file.
 */
using System.Globalization;

namespace Brinewake.Desktop.Audio;

/// <summary>How to synthesise a sound, read from content/sounds.</summary>
sealed record Recipe(string Name, double Seconds)
{
    /// <summary>
    /// Recordings creates looping sounds after all others and does not read them ahead.
    /// </summary>
    public bool Loop { get; init; }
    public bool Stereo { get; init; }
    /// <summary>The level of the loudest sample in decibels.</summary>
    public double Peak { get; init; } = -3;
    /// <summary>Compresses the dynamic range, as for a gun that is too loud for the ear.</summary>
    public double Squeeze { get; init; }
    /// <summary>The maximum random change of pitch each time the sound is played, so that frequent sounds vary.</summary>
    public double Vary { get; init; }
    /// <summary>The number of versions, which are played in turn, so that frequent sounds vary even more.</summary>
    public int Takes { get; init; } = 1;
    public (double Wet, double Size) Reverb { get; init; }
    /// <summary>
    /// Copies made by "with" share this one list. Read applies all options of the recipe line
    /// before it adds the first layer.
    /// </summary>
    public List<Layer> Layers { get; } = [];

    /// <summary>
    /// Ordinal order keeps the result the same on every system. Each file is read with a list of
    /// its own, so layers cannot refer to sounds in another file.
    /// </summary>
    public static List<Recipe> ReadAll(string folder) => Directory.Exists(folder)
        ? [.. Directory.EnumerateFiles(folder, "*.txt").Order(StringComparer.Ordinal).SelectMany(file => Read(File.ReadLines(file)))] : [];

    public static List<Recipe> Read(IEnumerable<string> lines)
    {
        var recipes = new List<Recipe>();
        foreach (var line in lines)
        {
            // A # marks a comment only in the first column.
            if (line.Length == 0 || line[0] == '#') continue;
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // Four spaces must be tested first, because such a line also passes the test for one
            // space below. Layers are immutable, so the extended copy replaces the last one.
            if (line.StartsWith("    ")) recipes[^1].Layers[^1] = words.Aggregate(recipes[^1].Layers[^1], GoOn);
            else if (line[0] == ' ') recipes[^1].Layers.Add(words.Skip(1).Aggregate(Begin(words[0], recipes), Read));
            else recipes.Add(words.Skip(2).Aggregate(new Recipe(words[0], Number(words[1])), Read));
        }
        return recipes;
    }

    /// <param name="sound">A wave, or the name of a sound above.</param>
    static Layer Begin(string sound, List<Recipe> above) => above.Find(recipe => recipe.Name == sound) is { } whole
        ? new Layer(Wave.Noise) { Sound = whole } : new Layer(Enum.Parse<Wave>(sound, ignoreCase: true));

    /// <summary>Adds a bar to the layer above. A suffix such as "*3" repeats it three times.</summary>
    static Layer GoOn(Layer layer, string bar)
    {
        var parts = bar.Split('*');
        var bars = Enumerable.Repeat(parts[0], parts.Length > 1 ? (int)Number(parts[1]) : 1);
        // With beats, "x..o*2" appends "x..ox..o"; otherwise "C4/1*2" appends "|C4/1|C4/1". The
        // beats must therefore be set on the layer's own line. Without earlier notes the text
        // starts with a bar line, which Melody ignores.
        return layer.Beats != null
            ? layer with { Beats = layer.Beats + string.Concat(bars) } : layer with { Notes = $"{layer.Notes}|{string.Join('|', bars)}" };
    }

    /// <summary>
    /// The words that return the recipe unchanged are accepted but have no effect here, while
    /// unknown ones throw.
    /// </summary>
    static Recipe Read(Recipe recipe, string word) => word.Split('=') switch
    {
        ["loop"] => recipe with { Loop = true },
        ["stereo"] => recipe with { Stereo = true },
        ["music" or "restarts" or "leads"] or ["with" or "many" or "rest", _] => recipe,
        ["peak", var level] => recipe with { Peak = Number(level) },
        ["squeeze", var squeeze] => recipe with { Squeeze = Number(squeeze) },
        ["vary", var vary] => recipe with { Vary = Number(vary) },
        ["takes", var takes] => recipe with { Takes = (int)Number(takes) },
        ["reverb", var reverb] => recipe with { Reverb = Pair(reverb) },
        _ => throw new FormatException($"{recipe.Name}: '{word}' says nothing about a sound"),
    };

    /// <summary>
    /// Filter words set kind and frequency together, so the last of low, high and band wins.
    /// </summary>
    static Layer Read(Layer layer, string word) => word.Split('=') switch
    {
        ["at", var at] => layer with { At = Number(at) },
        ["pitch", var pitch] => layer with { Pitch = Glide(pitch) },
        ["attack", var attack] => layer with { Attack = Number(attack) },
        ["hold", var hold] => layer with { Hold = Number(hold) },
        ["decay", var decay] => layer with { Decay = Number(decay) },
        ["low", var cut] => layer with { Pass = Pass.Low, Cut = Glide(cut) },
        ["high", var cut] => layer with { Pass = Pass.High, Cut = Glide(cut) },
        ["band", var cut] => layer with { Pass = Pass.Band, Cut = Glide(cut) },
        ["sharp", var sharp] => layer with { Sharp = Number(sharp) },
        ["gain", var gain] => layer with { Gain = Number(gain) },
        ["pan", var pan] => layer with { Pan = Number(pan) },
        ["wide", var wide] => layer with { Wide = Number(wide) },
        ["held", var held] => layer with { Held = Number(held) },
        ["drive", var drive] => layer with { Drive = Number(drive) },
        ["tremolo", var tremolo] => layer with { Tremolo = Pair(tremolo) },
        ["vibrato", var vibrato] => layer with { Vibrato = Pair(vibrato) },
        ["repeat", var repeat] =>
            layer with { Repeat = repeat.Split('/') is [var times, var every, var jitter] ? ((int)Number(times), Number(every), Number(jitter)) : throw new FormatException("repeat=times/every/jitter") },
        ["tempo", var tempo] => layer with { Tempo = Number(tempo) },
        ["says", var calls] => layer with { Says = HumanVoice.CanSay(calls) ? calls : throw new FormatException($"no voice can say '{calls}'") },
        ["notes", var notes] => layer with { Notes = notes },
        ["beats", var beats] => layer with { Beats = beats },
        ["times", var times] => layer with { Times = (int)Number(times) },
        _ => throw new FormatException($"'{word}' says nothing about a layer"),
    };

    /// <summary>
    /// The invariant culture reads "0.5" alike whatever the language of the computer.
    /// </summary>
    internal static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
    static (double, double) Pair(string text) =>
        text.Split('/') is [var first, var second] ? (Number(first), Number(second)) : throw new FormatException($"'{text}' is no pair of numbers");
    /// <summary>
    /// "800&gt;200" runs from 800 to 200. Text with more than one &gt; reaches Number whole and
    /// throws.
    /// </summary>
    static Glide Glide(string text) => text.Split('>') is [var from, var to] ? new(Number(from), Number(to)) : new Glide(Number(text));
}
