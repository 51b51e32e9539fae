/*
 * Looks for paints, icons and shader files that are named somewhere but do not exist. Run joins
 * the faults that the painter finds itself with those of three searches: two go through strings
 * handed over in code, under parameters or members with telling names, and one through the lists
 * of icons. Each search gives its faults as lines with a place.
 */
using Brinewake.Desktop.Drawing;
using Brinewake.Desktop.Icons;
using Brinewake.Desktop.Painting;

namespace Brinewake.Program.Checks;

/// <summary>Things that only the renderer uses: backgrounds of the theme, icons and shaders.</summary>
sealed class ThemeCheck : IContentCheck
{
    public string Name => "looks";

    public IEnumerable<string> Run()
    {
        var content = GameContent.Read();
        return [.. InterfacePainter.Faults(content), .. Paints(content.Paints.Keys.ToHashSet()), .. Icons(), .. Shaders()];
    }

    /// <summary>
    /// Skips empty texts and those that begin with '#', which are not looked up in the theme.
    /// </summary>
    static IEnumerable<string> Paints(HashSet<string> known) =>
        from use in CodeTexts.HandedTo(GameCode.Types, name => name.EndsWith("paint", StringComparison.OrdinalIgnoreCase))
        where use.Text.Length > 0 && use.Text[0] != '#' && !known.Contains(use.Text)
        select $"{use.Place}: the theme has no paint '{use.Text}'.{Nearest.Hint(use.Text, known)}";

    /// <summary>
    /// File names come from the assembly of ShaderProgram. The shared 'common.glsl' is added by
    /// hand, so it is looked for even if no code hands it over, and Distinct reports a file used by
    /// several programs once.
    /// </summary>
    static IEnumerable<string> Shaders() =>
        from file in CodeTexts.HandedTo(typeof(ShaderProgram).Assembly.GetTypes(), name => name is "vertex" or "fragment")
            .Select(use => use.Text).Append("common.glsl").Distinct()
        where !File.Exists(Path.Combine(Folders.Content, "shaders", file))
        select $"shaders/{file}(1,1): this file is missing";

    /// <summary>Each line of the icons' files is the path of an icon, or the icon that a picture uses.</summary>
    static IEnumerable<string> Icons()
    {
        using var icons = new IconSet(Path.Combine(Folders.Content, "icons"));
        // Empty lines and those beginning with '#' are skipped but still counted, so the line
        // number stays right. Of the others the part before the first blank is the name: with a
        // slash it is a picture that needs an icon, without one an icon itself.
        foreach (var file in Directory.EnumerateFiles(Path.Combine(Folders.Content, "icons"), "*.txt"))
            foreach (var (number, line) in File.ReadLines(file).Index().Where(line => line.Item is not ("" or ['#', ..])))
                if (line.Split(' ')[0] is var name && !(name.Contains('/') ? icons.HasIconFor(name) : icons.Find(name) != null))
                    yield return $"icons/{Path.GetFileName(file)}({number + 1},1): '{name}' has no icon";
    }
}
