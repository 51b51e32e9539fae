/*
 * Carries template faults as separate lines, and joined as its message. The XObject constructor
 * makes a single fault from a node's place and a text.
 */
using System.Xml;
using System.Xml.Linq;

namespace Brinewake.Engine.Templating;

public sealed class ContentException(IReadOnlyList<string> faults) : Exception(string.Join("\n", faults))
{
    public ContentException(XObject at, string what) : this([Line(PlaceOf(at), what)]) { }

    public IReadOnlyList<string> Faults => faults;

    internal static string Line((string File, int Line, int Column) place, string what) => $"{place.File}({place.Line},{place.Column}): {what}";

    /// <summary>
    /// The file name is a string annotation on the document. Without it the name is empty; without
    /// line info both numbers are 0.
    /// </summary>
    internal static (string File, int Line, int Column) PlaceOf(XObject at)
    {
        var (line, column) = at is IXmlLineInfo info && info.HasLineInfo() ? (info.LineNumber, info.LinePosition) : (0, 0);
        return (at.Document?.Annotation<string>() ?? "", line, column);
    }
}
