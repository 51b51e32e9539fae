using System.Xml;
using System.Xml.Linq;

namespace Brinewake.Program.Checks;

/// <summary>Every attribute of every template and of the theme, with its place as a fault tells it.</summary>
static class TemplateWords
{
    public static IEnumerable<(string Place, string Name, string Value)> All =>
        from file in Directory.EnumerateFiles(Folders.Content, "*.xml", SearchOption.AllDirectories)
        from attribute in XDocument.Load(file, LoadOptions.SetLineInfo).Descendants().Attributes()
        let at = (IXmlLineInfo)attribute
        select ($"{Path.GetRelativePath(Folders.Content, file)}({at.LineNumber},{at.LinePosition})", attribute.Name.LocalName, attribute.Value);
}
