extern alias icons;
using icons::Material.Icons;
using SkiaSharp;

namespace Brinewake.Desktop.Icons;

/// <summary>
/// Monochrome icons on a grid of 24 x 24: the game's own from content/icons, all others from an icon library. Some pictures named in the tables are
/// icons, too.
/// </summary>
public sealed class IconSet : IDisposable
{
    const string Prefix = "icon/";
    readonly Dictionary<string, SKPath?> paths = [];
    readonly Dictionary<string, string> pictures = [];
    /// <summary>Enum.Parse would read all 7000 names again after each garbage collection, which takes 2 ms.</summary>
    readonly Dictionary<string, MaterialIconKind> kinds = new(StringComparer.OrdinalIgnoreCase);

    public IconSet(string folder)
    {
        foreach (var (name, kind) in Enum.GetNames<MaterialIconKind>().Zip(Enum.GetValues<MaterialIconKind>())) kinds[name] = kind;
        if (!Directory.Exists(folder)) return;
        foreach (var file in Directory.EnumerateFiles(folder, "*.txt"))
            foreach (var line in File.ReadLines(file))
                if (line.Length > 0 && line[0] != '#' && line.Split(' ', 2) is [var name, var data])
                    if (name.Contains('/')) pictures[name] = data;
                    else paths[name] = SKPath.ParseSvgPathData(data);
    }

    /// <summary>The pictures that are icons.</summary>
    public IEnumerable<string> Pictures => pictures.Keys;

    /// <summary>The name of the icon used for a picture, or null if it is not an icon.</summary>
    public string? IconFor(string picture) =>
        picture.StartsWith(Prefix, StringComparison.Ordinal) ? picture[Prefix.Length..] : pictures.GetValueOrDefault(picture);

    /// <summary>Whether a picture has an icon, and that icon exists.</summary>
    public bool HasIconFor(string picture) => IconFor(picture) is { } name && (paths.GetValueOrDefault(name) != null || KindOf(name) != null);

    /// <summary>Finds an icon by a name such as "sword-cross", or returns null.</summary>
    public SKPath? Find(string name)
    {
        if (paths.TryGetValue(name, out var path)) return path;
        return paths[name] = KindOf(name) is { } kind ? SKPath.ParseSvgPathData(MaterialIconDataProvider.GetData(kind)) : null;
    }

    MaterialIconKind? KindOf(string name) => kinds.TryGetValue(name.Replace("-", ""), out var kind) ? kind : null;

    public void Dispose()
    {
        foreach (var path in paths.Values) path?.Dispose();
    }
}
