using Brinewake.Desktop.Icons;
using Brinewake.Desktop.Painting;

namespace Brinewake.Program.Checks;

/// <summary>Things that only the renderer uses: backgrounds of the theme, and icons.</summary>
sealed class ThemeCheck : IContentCheck
{
    public string Name => "looks";

    public IEnumerable<string> Run()
    {
        var content = GameContent.Read();
        return [.. InterfacePainter.Faults(content), .. Paints(content.Paints.Keys.ToHashSet()), .. Icons()];
    }

    static IEnumerable<string> Paints(HashSet<string> known) =>
        from use in CodeTexts.HandedTo(GameCode.Types, name => name.EndsWith("paint", StringComparison.OrdinalIgnoreCase))
        where use.Text.Length > 0 && use.Text[0] != '#' && !known.Contains(use.Text)
        select $"{use.Place}: the theme has no paint '{use.Text}'.{Nearest.Hint(use.Text, known)}";

    static IEnumerable<string> Icons()
    {
        using var icons = new IconSet(Path.Combine(Folders.Content, "icons"));
        foreach (var (place, _, value) in TemplateWords.All.Where(word => word.Value.StartsWith("icon/")))
            foreach (var name in value.Split(' ').Where(name => icons.Find(name["icon/".Length..]) == null))
                yield return $"{place}: there is no icon '{name}'";
    }
}
