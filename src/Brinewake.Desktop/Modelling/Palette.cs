using System.Text.Json;

namespace Brinewake.Desktop.Modelling;

/// <summary>The named colours of all models. A second palette paints the same models for another side, and names only what differs.</summary>
sealed class Palette
{
    const string Side = "team";
    readonly Dictionary<string, Colour> colours;

    public Palette(string file, Palette? plain = null)
    {
        colours = plain == null ? [] : new(plain.colours);
        using var read = JsonDocument.Parse(File.ReadAllBytes(file));
        foreach (var entry in read.RootElement.EnumerateObject()) colours[entry.Name] = Colour.FromHex(entry.Value.GetString()!);
        SideColour = colours[Side];
        colours[Side] = Colour.White with { A = 0 };
    }

    /// <summary>For whatever the game has not given a colour.</summary>
    public Colour SideColour { get; }

    /// <summary>A name, or a colour that only one model has, as #RRGGBB.</summary>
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
