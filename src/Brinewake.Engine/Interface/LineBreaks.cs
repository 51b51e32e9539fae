using System.Globalization;

namespace Brinewake.Engine.Interface;

/// <summary>Where a line may end: at spaces, and between the characters of scripts written without them. Korean has spaces.</summary>
public static class LineBreaks
{
    const string Stops = "、。，．！？：；）」』】〉》";
    const string NeverFirst = Stops + "ー・々ぁぃぅぇぉっゃゅょァィゥェォッャュョ!?,.:;)]}%";
    const string NeverLast = "（「『【〈《([{";

    /// <summary>Splits a text into pieces that must not be broken.</summary>
    public static IEnumerable<string> Pieces(string text, bool wholeWords = false)
    {
        for (var (at, end) = (0, 0); at < text.Length; at = end)
        {
            end = IsBlank(text[at]) ? at + 1 : Next(text, at, wholeWords);
            if (!IsBlank(text[at])) yield return text[at..end];
        }
    }

    /// <summary>A word may be broken here, and then gets a hyphen.</summary>
    public const char SoftHyphen = '\u00AD';

    public static bool IsBlank(char sign) => sign is ' ' or '\u200B' or '\n' or SoftHyphen;

    /// <summary>The end of the unbreakable piece that begins at an index.</summary>
    /// <param name="wholeWords">Whether Japanese words, too, stay whole with the endings and particles after them.</param>
    public static int Next(string text, int from, bool wholeWords = false)
    {
        var at = from + StringInfo.GetNextTextElementLength(text, from);
        while (at < text.Length && !IsBlank(text[at]) && (!MayPart(text[at - 1], text[at]) || wholeWords && IsInWord(text[at - 1], text[at])))
            at += StringInfo.GetNextTextElementLength(text, at);
        return at;
    }

    static bool MayPart(char last, char next) => (IsIdeograph(last) || IsIdeograph(next)) && !NeverLast.Contains(last) && !NeverFirst.Contains(next);

    /// <summary>Whether a Japanese word goes on, judged by its scripts: endings and particles are in hiragana.</summary>
    static bool IsInWord(char last, char next) => !Stops.Contains(last)
        && (IsHiragana(next) || !IsHiragana(last) && (IsKatakana(last) == IsKatakana(next) || char.IsAsciiLetterOrDigit(next)));

    static bool IsHiragana(char sign) => sign is >= '\u3040' and <= '\u309F';

    static bool IsKatakana(char sign) => sign is >= '\u30A0' and <= '\u30FF';

    static bool IsIdeograph(char sign) => sign is >= '\u2E80' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFFEF';
}
