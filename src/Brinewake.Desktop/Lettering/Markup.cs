/*
 * Separates a text from its colour tags. Read copies the characters to Plain and notes in Tints
 * where each colour begins, counted in Plain. Tints starts with an entry at 0, and its positions
 * never decrease; if several are equal, the last one applies.
 */
using SkiaSharp;

namespace Brinewake.Desktop.Lettering;

/// <summary>A text that may contain coloured parts: "costs &lt;color=#FFCB45&gt;250&lt;/color&gt; coins".</summary>
sealed record Markup(string Plain, IReadOnlyList<Markup.Tint> Tints)
{
    const string Open = "<color=", Close = "</color>";
    public static readonly Tint[] Plainly = [new(0, null)];

    /// <summary>The colour from a position onwards; null for the text's own colour.</summary>
    public readonly record struct Tint(int From, SKColor? Colour);

    public static Markup Read(string text)
    {
        if (!text.Contains(Open, StringComparison.OrdinalIgnoreCase)) return new(text, Plainly);
        var (plain, tints, around) = (new System.Text.StringBuilder(text.Length), new List<Tint> { new(0, null) }, new Stack<SKColor?>());
        for (var at = 0; at < text.Length;)
        {
            var rest = text.AsSpan(at);
            var end = rest.IndexOf('>');
            // Only a tag with a readable colour counts; any other stays in the text as it is.
            if (end > 0 && rest.StartsWith(Open, StringComparison.OrdinalIgnoreCase)
                && SKColor.TryParse(rest[Open.Length..end].ToString(), out var colour))
            {
                around.Push(tints[^1].Colour);
                tints.Add(new(plain.Length, colour));
                at += end + 1;
            }
            else if (around.Count > 0 && rest.StartsWith(Close, StringComparison.OrdinalIgnoreCase))
            {
                // Returns to the colour around the tag, so tags can be nested. The example above
                // gives "costs 250 coins" with entries at 0, 6 and 9.
                tints.Add(new(plain.Length, around.Pop()));
                at += Close.Length;
            }
            else plain.Append(text[at++]);
        }
        return new(plain.ToString(), tints);
    }
}
