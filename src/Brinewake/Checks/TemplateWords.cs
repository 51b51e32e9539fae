using System.Xml;
using System.Xml.Linq;

namespace Brinewake.Program.Checks;

/// <summary>Every value written in a template or the theme, and where it stands. What a part is given stands where it is given.</summary>
static class TemplateWords
{
    public static IEnumerable<(string Place, string Name, string Value)> All =>
        from file in Directory.EnumerateFiles(Folders.Content, "*.xml", SearchOption.AllDirectories)
        from attribute in XDocument.Load(file, LoadOptions.SetLineInfo).Descendants().Attributes()
        where attribute.Value is not (['{', ..] or "!")
        let at = (IXmlLineInfo)attribute
        select ($"{Path.GetRelativePath(Folders.Content, file)}({at.LineNumber},{at.LinePosition})", attribute.Name.LocalName, attribute.Value);
}
