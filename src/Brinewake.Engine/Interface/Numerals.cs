using System.Text;
using System.Text.RegularExpressions;

namespace Brinewake.Engine.Interface;

/// <summary>Typesets numbers as 48 250 and 82 %, with thin spaces at which no line ends.</summary>
public static partial class Numerals
{
    const char ThinSpace = '\u2009';

    /// <summary>
    /// Groups thousands only in texts that consist of numbers, such as "1284 / 1400". Between words, digits may be a name or a year.
    /// </summary>
    public static string Set(string text)
    {
        var percent = text.Contains('%');
        var thousands = text.Length > 3 && IsNumeric(text);
        if (!percent && !thousands) return text;
        var set = new StringBuilder(text.Length + 4);
        for (int at = 0, end; at < text.Length; at = end)
        {
            end = EndOf(text, at);
            var isWhole = thousands && end - at > 3 && char.IsAsciiDigit(text[at]) && (at == 0 || text[at - 1] != '.');
            if (text[at] == '%' && at > 0 && char.IsAsciiDigit(text[at - 1])) set.Append(ThinSpace);
            for (var i = at; i < end; i++) (isWhole && i > at && (end - i) % 3 == 0 ? set.Append(ThinSpace) : set).Append(text[i]);
        }
        return set.Length == text.Length ? text : set.ToString();
    }

    /// <summary>Sets the language's decimal mark. Versions and addresses, with more than one point, stay as they are.</summary>
    public static string Mark(string text, char decimalMark) => decimalMark == '.' ? text : DecimalPoint().Replace(text, decimalMark.ToString());

    /// <summary>Typesets a value to be inserted into a longer text.</summary>
    public static object Set(object value) => value switch
    {
        int or long when Convert.ToInt64(value) is >= 1000 or <= -1000 => Set(value.ToString()!),
        string text => Set(text),
        _ => value,
    };

    /// <summary>The end of the run that begins here: digits and colour tags stay together.</summary>
    static int EndOf(string text, int at)
    {
        if (text[at] == '<' && text.IndexOf('>', at) is > 0 and var close) return close + 1;
        var end = at + 1;
        while (char.IsAsciiDigit(text[at]) && end < text.Length && char.IsAsciiDigit(text[end])) end++;
        return end;
    }

    static bool IsNumeric(string text)
    {
        for (var at = 0; at < text.Length; at = EndOf(text, at))
            if (char.IsLetter(text[at])) return false;
        return true;
    }

    [GeneratedRegex(@"(?<=\d)(?<!\.\d*)\.(?=\d+(?!\.?\d))")] private static partial Regex DecimalPoint();
}
