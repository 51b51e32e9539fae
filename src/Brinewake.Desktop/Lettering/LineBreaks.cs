using System.Globalization;

namespace Brinewake.Desktop.Lettering;

/// <summary>Where a line may end: at blanks, and between the signs of scripts that are written without them.</summary>
static class LineBreaks
{
    const string NeverFirst = "、。，．！？：；）」』】〉》ー・々ぁぃぅぇぉっゃゅょァィゥェォッャュョ!?,.:;)]}%";
    const string NeverLast = "（「『【〈《([{";

    public static bool IsBlank(char sign) => sign is ' ' or '\u200B' or '\n';

    /// <summary>The end of the piece that begins at a place and must stay together.</summary>
    public static int Next(string text, int from)
    {
        var at = from + StringInfo.GetNextTextElementLength(text, from);
        while (at < text.Length && !IsBlank(text[at]) && !MayPart(text[at - 1], text[at])) at += StringInfo.GetNextTextElementLength(text, at);
        return at;
    }

    static bool MayPart(char last, char next) => (IsIdeograph(last) || IsIdeograph(next)) && !NeverLast.Contains(last) && !NeverFirst.Contains(next);

    static bool IsIdeograph(char sign) => sign is >= '\u2E80' and <= '\u9FFF' or >= '\uAC00' and <= '\uD7AF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFFEF';
}
