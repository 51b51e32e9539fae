/*
 * Turns the theme's paint entries into Background objects when a name is first asked for, and
 * keeps them. Find merges the attributes of an entry, builds the background and then links it to
 * those it names, which come through Needed and so through Find again. Check runs the same path
 * for every paint to collect the faults.
 */
using System.Xml.Linq;
using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>The backgrounds of the theme by name.</summary>
sealed class Backgrounds(Content content)
{
    /// <summary>
    /// The key includes the pose, so "a" and "a:hover" are separate entries. Null marks a name that
    /// the theme lacks.
    /// </summary>
    readonly Dictionary<string, Background?> known = [];

    public Background? Find(string? name)
    {
        if (name == null) return null;
        if (known.TryGetValue(name, out var background)) return background;
        // A colour such as "#102030" becomes a flat background, with the same top and bottom.
        if (name[0] == '#')
            return known[name] =
                new Background(new PaintWords(new() { ["top"] = new("top", name), ["bottom"] = new("bottom", name) }, Colour), Pose.None);
        // "button.primary:hover" always shows one state, for pages of samples.
        var (plain, pose) = name.Split(':') is [var before, var after] ? (before, Enum.Parse<Pose>(after, ignoreCase: true)) : (name, Pose.None);
        // Must be stored before linking: if two backgrounds refer to each other, the second finds
        // the first here instead of recursing without end.
        known[name] = background = content.Paints.TryGetValue(plain, out var entry) ? Read(entry, pose) : null;
        background?.Link(Needed);
        return background;
    }

    Background Read(XElement entry, Pose pose)
    {
        var words = new PaintWords(Words(entry), Colour);
        var background = new Background(words, pose);
        // Only meaningful after the constructor above, which reads the attributes it knows.
        return words.Unread.FirstOrDefault() is { } unknown
            ? throw new ContentException(unknown, $"The drawing does not know what '{unknown.Name}' means.") : background;
    }

    /// <summary>Reads the whole theme and returns its faults.</summary>
    public IReadOnlyList<string> Check()
    {
        var faults = new List<string>();
        foreach (var name in content.Paints.Keys)
            try { Find(name); }
            catch (ContentException bad) { faults.AddRange(bad.Faults); }
            catch (FormatException bad) { faults.AddRange(new ContentException(content.Paints[name], bad.Message).Faults); }
        // A faulty entry is reported again by each one that refers to it.
        return [.. faults.Distinct()];
    }

    public Background Needed(string name) =>
        Find(name) ?? throw new FormatException($"The theme has no paint '{name}'.{Nearest.Hint(name, content.Paints.Keys)}");

    SKColor Colour(string text) => content.ReadColour(text) is var c ? new(c.R, c.G, c.B, c.A) : default;

    /// <summary>The entry's own attributes, and those of the entry named by "like".</summary>
    Dictionary<string, XAttribute> Words(XElement entry)
    {
        // The inherited attributes come first, so that the entry's own replace them.
        var words = entry.Attribute("like") is { } like ? Words(content.Paints[like.Value]) : [];
        foreach (var attribute in entry.Attributes())
            if (attribute.Name.LocalName is not ("name" or "like")) words[attribute.Name.LocalName] = attribute;
        return words;
    }
}
