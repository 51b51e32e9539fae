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
        if (name[0] == '#') return known[name] = new Ground(new PaintWords(new() { ["top"] = name, ["bottom"] = name }, Colour), Pose.None);
        // "button.primary:hover" shows one state by itself, for sheets of samples.
        var (plain, pose) = name.Split(':') is [var before, var after] ? (before, Enum.Parse<Pose>(after, ignoreCase: true)) : (name, Pose.None);
        known[name] = ground = content.Paints.TryGetValue(plain, out var entry) ? Read(entry, pose) : null;
        ground?.Link(Needed);
        return ground;
    }

    Ground Read(XElement entry, Pose pose)
    {
        var words = new PaintWords(Words(entry), Colour);
        var ground = new Ground(words, pose);
        return words.Unread.FirstOrDefault() is { } unknown ? throw new FormatException($"the drawing does not know what '{unknown}' means") : ground;
    }

    public Ground Needed(string name) => Find(name) ?? throw new FormatException($"The theme has no paint '{name}'.");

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
