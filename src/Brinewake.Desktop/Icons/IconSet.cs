extern alias icons;
using icons::Material.Icons;
using SkiaSharp;

namespace Brinewake.Desktop.Icons;

/// <summary>
/// Flat icons in a box of 24 x 24: the game's own from content/icons, all others from one large family. Some pictures that the tables name are icons
/// too.
/// </summary>
public sealed class IconSet : IDisposable
{
    const string Prefix = "icon/";
    readonly Dictionary<string, SKPath?> paths = [];
    readonly Dictionary<string, string> pictures = [];

    public IconSet(string folder)
    {
        if (!Directory.Exists(folder)) return;
        foreach (var file in Directory.EnumerateFiles(folder, "*.txt"))
            foreach (var line in File.ReadLines(file))
                if (line.Length > 0 && line[0] != '#' && line.Split(' ', 2) is [var name, var data])
                    if (name.Contains('/')) pictures[name] = data;
                    else paths[name] = SKPath.ParseSvgPathData(data);
    }

    /// <summary>The icon that stands for a picture; null when the picture is none.</summary>
    public string? IconFor(string picture) =>
        picture.StartsWith(Prefix, StringComparison.Ordinal) ? picture[Prefix.Length..] : pictures.GetValueOrDefault(picture);

    /// <summary>By a name such as "sword-cross"; null when there is none.</summary>
    public SKPath? Find(string name)
    {
        if (paths.TryGetValue(name, out var path)) return path;
        return paths[name] = Enum.TryParse<MaterialIconKind>(name.Replace("-", ""), ignoreCase: true, out var kind)
            ? SKPath.ParseSvgPathData(MaterialIconDataProvider.GetData(kind)) : null;
    }

    public void Dispose()
    {
        foreach (var path in paths.Values) path?.Dispose();
    }
}
