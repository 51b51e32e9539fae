using System.Xml;
using System.Xml.Linq;

namespace Brinewake.Program.Checks;

/// <summary>All attribute values in templates and the theme, with their position and element. Placeholders are skipped.</summary>
static class TemplateWords
{
    public static IEnumerable<(string Place, string Element, string Name, string Value)> All =>
        from file in Directory.EnumerateFiles(Folders.Content, "*.xml", SearchOption.AllDirectories)
        from attribute in XDocument.Load(file, LoadOptions.SetLineInfo).Descendants().Attributes()
        where attribute.Value is not (['{', ..] or "!")
        let at = (IXmlLineInfo)attribute
        select ($"{Path.GetRelativePath(Folders.Content, file)}({at.LineNumber},{at.LinePosition})",
            attribute.Parent!.Name.LocalName, attribute.Name.LocalName, attribute.Value);
}
