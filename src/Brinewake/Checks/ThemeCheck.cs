using Brinewake.Desktop.Icons;
using Brinewake.Desktop.Painting;

namespace Brinewake.Program.Checks;

/// <summary>Things that only the renderer uses: backgrounds of the theme, and icons.</summary>
sealed class ThemeCheck : IContentCheck
{
    public string Name => "looks";

    public IEnumerable<string> Run() => InterfacePainter.Faults(GameContent.Read()).Concat(Icons());

    static IEnumerable<string> Icons()
    {
        using var icons = new IconSet(Path.Combine(Folders.Content, "icons"));
        foreach (var (place, _, value) in TemplateWords.All.Where(word => word.Value.StartsWith("icon/")))
            foreach (var name in value.Split(' ').Where(name => icons.Find(name["icon/".Length..]) == null))
                yield return $"{place}: there is no icon '{name}'";
    }
}
