using Brinewake.Desktop.Icons;
using Brinewake.Desktop.Painting;

namespace Brinewake.Program.Checks;

/// <summary>Things that only the renderer uses: backgrounds of the theme, and icons, also those of abilities.</summary>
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
        using var world = TableWorld.Open();
        var references = new References();
        foreach (var row in TableWorld.Abilities.Where(row => !icons.HasIconFor($"{SpriteFactory.TYPE_ABILITY}/{row.icon}")))
            references.Complain("AbilityTemplateList", row.id, $"'{row.icon}' has no icon in icons/abilities.txt");
        foreach (var fault in references.Faults) yield return fault;
    }
}
