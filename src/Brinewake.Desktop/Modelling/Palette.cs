namespace Brinewake.Desktop.Modelling;

/// <summary>The named colours of all models. A second palette recolours the same models for another side and only contains the differences.</summary>
sealed class Palette
{
    const string Side = "team", Dye = "sailDye";
    const float DyeStrength = 0.8f;
    readonly Dictionary<string, Colour> colours;

    public Palette(string file, Palette? plain = null)
    {
        colours = plain == null ? [] : new(plain.colours);
        using var read = JsonFile.Read(file);
        foreach (var entry in read.RootElement.EnumerateObject())
            try { colours[entry.Name] = Colour.FromHex(entry.Value.GetString()!); }
            catch (FormatException fault) { throw new InvalidDataException($"{Path.GetFileName(file)}: {entry}: {fault.Message}", fault); }
        SideColour = colours[Side];
        colours[Side] = Colour.White with { A = 0 };
    }

    /// <summary>The colour for parts in the side's colour, unless the game sets another one.</summary>
    public Colour SideColour { get; }

    /// <summary>Finds a colour by its name, or reads one written as #RRGGBB.</summary>
    public Colour this[string name] => colours.TryGetValue(name, out var colour) ? colour
        : name.StartsWith('#') ? Colour.FromHex(name)
        : throw new KeyNotFoundException($"No model colour '{name}'.");

    /// <summary>Whether this side dyes its sails, so that one knows its ships from afar.</summary>
    public bool Dyes => colours.ContainsKey(Dye);

    /// <summary>The colour of a strip of sailcloth. A dyed one still shows its pattern faintly.</summary>
    public Colour Dyed(string name)
    {
        var colour = this[name];
        if (colour.A == 0 || !colours.TryGetValue(Dye, out var dye)) return colour;
        return new(Mix(colour.R, dye.R), Mix(colour.G, dye.G), Mix(colour.B, dye.B));

        static byte Mix(byte own, byte dyed) => (byte)float.Lerp(own, dyed, DyeStrength);
    }

    public Colour Shaded(string name, float shade)
    {
        var colour = this[name];
        return new(Scale(colour.R), Scale(colour.G), Scale(colour.B), colour.A);

        byte Scale(byte part) => (byte)Math.Clamp(part * shade, 0, 255);
    }
}
