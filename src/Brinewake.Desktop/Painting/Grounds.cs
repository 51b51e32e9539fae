using System.Xml.Linq;
using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>The grounds of the theme by name, each read when it is first asked for.</summary>
sealed class Grounds(Content content)
{
    readonly Dictionary<string, Ground?> known = [];

    public Ground? Find(string? name)
    {
        if (name == null) return null;
        if (known.TryGetValue(name, out var ground)) return ground;
        return known[name] = content.Paints.TryGetValue(name, out var entry) ? Ground.Read(name, Words(entry), Colour, other => Find(other) ?? throw new FormatException($"paint '{name}' names '{other}', which does not exist")) : null;
    }

    SKColor Colour(string text) => content.ReadColour(text) is var c ? new(c.R, c.G, c.B, c.A) : default;

    /// <summary>An entry's own words over those of the entry it is like.</summary>
    Dictionary<string, string> Words(XElement entry)
    {
        var words = entry.Attribute("like") is { } like ? Words(content.Paints[like.Value]) : [];
        foreach (var attribute in entry.Attributes())
            if (attribute.Name.LocalName is not ("name" or "like")) words[attribute.Name.LocalName] = attribute.Value;
        return words;
    }
}
