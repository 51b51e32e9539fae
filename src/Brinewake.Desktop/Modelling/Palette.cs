namespace Brinewake.Desktop.Modelling;

/// <summary>The named colours of all models. A second palette recolours the same models for another side and only contains the differences.</summary>
sealed class Palette
{
    const string Side = "team";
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

    public Colour Shaded(string name, float shade)
    {
        var colour = this[name];
        return new(Scale(colour.R), Scale(colour.G), Scale(colour.B), colour.A);

        byte Scale(byte part) => (byte)Math.Clamp(part * shade, 0, 255);
    }
}
