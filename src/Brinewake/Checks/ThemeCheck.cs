using System.Xml;
using System.Xml.Linq;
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
        foreach (var file in Directory.EnumerateFiles(Folders.Content, "*.xml", SearchOption.AllDirectories))
            foreach (var sprite in XDocument.Load(file, LoadOptions.SetLineInfo).Descendants().Attributes()
                .Where(attribute => attribute.Value.StartsWith("icon/")))
                foreach (var name in sprite.Value.Split(' ').Where(name => icons.Find(name["icon/".Length..]) == null))
                    yield return $"{Path.GetRelativePath(Folders.Content, file)}({((IXmlLineInfo)sprite).LineNumber},{((IXmlLineInfo)sprite).LinePosition}): there is no icon '{name}'";
    }
}
