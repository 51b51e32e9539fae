/*
 * Breaks texts into lines and turns them into glyph blobs that can be drawn. Arrange does the
 * breaking for Measure, CaretIn and Set, and leaves its result in the fields glyphs, lines and
 * longest, where the next call overwrites it. Results must therefore be read before anything else
 * is arranged, and only one thread may use an instance at a time. Breaking works in em units:
 * callers divide the room by the font size and multiply the results by it. Finished blocks are
 * remembered by Set and belong to this class.
 */
using System.Globalization;
using SkiaSharp;

namespace Brinewake.Desktop.Lettering;

/// <summary>Measures texts and lays them out: shaping, wrapping, alignment and fonts for all scripts available on the computer.</summary>
public sealed class Typesetter : ITextMeasure, IDisposable
{
    const int MostBlocks = 4000;
    const float HalfCapital = 0.3555f;
    const string Ellipsis = "…";

    /// <summary>
    /// The key of the remembered blocks. Whatever changes the layout must be part of it, or Set
    /// would return a block made for other arguments.
    /// </summary>
    readonly record struct Wish(string Text, float Size, Weight Weight, float Room, bool Wrap, Align Align, bool TwoLines, bool Typed);
    readonly record struct Line(int From, int To, float Length);

    readonly Family[] families =
    [
        new(FontFile("Medium"), SKFontStyle.Normal),
        new(FontFile("Bold"), SKFontStyle.Bold),
        new(FontFile("Black"), new SKFontStyle(SKFontStyleWeight.Black, SKFontStyleWidth.Normal, SKFontStyleSlant.Upright)),
    ];
    readonly Dictionary<Wish, TextBlock> blocks = [];
    readonly List<Glyph> glyphs = [];
    readonly List<Line> lines = [];
    int lineStart;
    /// <summary>
    /// The length of the current line so far, the width of spaces not yet placed on it, and the
    /// longest finished line.
    /// </summary>
    float pen, gap, longest;
    /// <summary>
    /// Set only while Balance runs, which clears it at the end so that other calls break lines as
    /// usual.
    /// </summary>
    bool wholeWords;

    static string FontFile(string weight) => Path.Combine(AppContext.BaseDirectory, "fonts", $"Roboto-{weight}.ttf");
    static float LineHeight(Weight weight) => weight == Weight.Medium ? 1.36f : 1.2f;

    public string Language
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            foreach (var family in families) family.Language = value;
            // Remembered blocks were made with the fonts chosen for the earlier language.
            Forget();
        }
    } = "en";

    public bool Has(string text) => families[(int)Weight.Bold].Has(text);

    public Vector2 Measure(string text, float size, float width, Weight weight = Weight.Black)
    {
        Arrange(Markup.Read(text), weight, width / size);
        return new Vector2(longest, lines.Count * LineHeight(weight)) * size;
    }

    /// <summary>The length of a text on one line, including spaces at its end; used for the caret.</summary>
    public float Length(string text, float size, Weight weight) => text.Length == 0 ? 0 : families[(int)weight].Shape(text).Length * size;

    /// <summary>The caret's position in a wrapped text: horizontally along its line, vertically at the line's centre.</summary>
    public Vector2 CaretIn(string text, int caret, float size, Weight weight, float room)
    {
        // The whole word determines the line on which it is placed.
        var end = caret;
        while (end < text.Length && !LineBreaks.IsBlank(text[end])) end++;
        Arrange(new(text[..end], Markup.Plainly), weight, room / size);
        // Arrange leaves spaces at the end out of a line's length, so those before the caret are
        // added. Inside a word, the part behind the caret is subtracted instead.
        var blanks = caret < end ? 0 : caret - text[..caret].TrimEnd(' ').Length;
        var along = lines[^1].Length + Length(text[(caret - blanks)..caret], 1, weight) - Length(text[caret..end], 1, weight);
        return new Vector2(Math.Max(0, along), (lines.Count - 0.5f) * LineHeight(weight)) * size;
    }

    /// <summary>
    /// Lays out a text for drawing. A text that does not wrap and is too long gets a second line, if allowed, or ends in an ellipsis.
    /// </summary>
    /// <param name="isTyped">Whether the player types it. Its lines must end where the caret expects it.</param>
    internal TextBlock Set(string text, float size, Weight weight, float room, bool wrap, Align align, bool mayHaveTwoLines = false,
        bool isTyped = false)
    {
        // Rounding up lets rooms of 100.2 and 100.9 share one block. The block may be disposed
        // when the language changes or too many are remembered, so callers should ask again for
        // each use and not dispose it.
        var wish = new Wish(text, size, weight, MathF.Ceiling(room), wrap, align, mayHaveTwoLines, isTyped);
        if (blocks.TryGetValue(wish, out var known)) return known;
        if (blocks.Count >= MostBlocks) Forget();
        var markup = Markup.Read(text);
        Arrange(markup, weight, wrap ? (wish.Room + 0.5f) / size : float.MaxValue);
        var cut = false;
        if (!wrap && longest * size > wish.Room + 1)
        {
            if (mayHaveTwoLines) Arrange(markup, weight, wish.Room / size);
            cut = !mayHaveTwoLines || lines.Count > 2;
            // Shortening only removes from the end, so the positions of the tints before the cut
            // stay correct.
            if (cut) Arrange(markup with { Plain = Shorten(markup.Plain, weight, wish.Room / size) }, weight, float.MaxValue);
        }
        else if (lines.Count > 1 && align == Align.Center || wrap && lines.Count == 2 && !isTyped)
            Balance(markup, weight, (wish.Room + 0.5f) / size, isCentred: align == Align.Center);
        // Parts reads the glyphs and lines of the last Arrange, which must be the final layout by
        // now.
        return blocks[wish] = new([.. Parts(markup, families[(int)weight], size, LineHeight(weight), align)], longest * size,
            lines.Count * LineHeight(weight) * size, cut);
    }

    /// <summary>
    /// Makes the lines of centred texts similar in length, so that the last one is not a single word. Adds no further lines and breaks no further
    /// words. Keeps Japanese words whole where they fit into as many lines, also in short texts that are not centred.
    /// </summary>
    void Balance(Markup markup, Weight weight, float room, bool isCentred)
    {
        var (needed, signs) = (lines.Count, glyphs.Count);
        wholeWords = Language == "ja";
        if (wholeWords)
        {
            Arrange(markup, weight, room);
            // Whole words are kept only if they need no further line and the longest fits into the
            // room.
            wholeWords = lines.Count == needed && Longest() <= room;
        }
        // If the text is not centred, both limits are equal, the search is skipped and only the
        // choice about whole words takes effect.
        var (low, high) = (isCentred ? Longest() : room, room);
        while (high - low > 0.3f)
        {
            var middle = (low + high) / 2;
            Arrange(markup, weight, middle);
            // Searches for the narrowest room that needs no more lines. More glyphs than before
            // mean that a word was broken anew, for example with a hyphen, so that width is
            // rejected too.
            if (lines.Count > needed || glyphs.Count > signs) low = middle; else high = middle;
        }
        // The last width tried may have been rejected, so the accepted one is arranged again.
        Arrange(markup, weight, high);
        wholeWords = false;

        float Longest() => LineBreaks.Pieces(markup.Plain, wholeWords).Max(piece => families[(int)weight].Shape(piece).Length);
    }

    string Shorten(string text, Weight weight, float room)
    {
        var family = families[(int)weight];
        // Cutting only where text elements start keeps surrogate pairs and combining marks whole.
        var starts = StringInfo.ParseCombiningCharacters(text);
        var (low, high) = (0, starts.Length);
        while (low < high)
        {
            // Rounded up, since with low 3 and high 4 a middle of 3 could repeat forever. If
            // nothing fits, low stays 0 and the ellipsis alone remains.
            var middle = (low + high + 1) / 2;
            if (family.Shape(Cut(middle)).Length <= room) low = middle; else high = middle - 1;
        }
        return Cut(low);

        // Blanks before the cut are dropped: four elements of "red flag" give "red…".
        string Cut(int elements) => text[..(elements < starts.Length ? starts[elements] : text.Length)].TrimEnd() + Ellipsis;
    }

    IEnumerable<TextBlock.Part> Parts(Markup markup, Family family, float size, float lineHeight, Align align)
    {
        // Each tint gets a blob of its own; one without glyphs gives null and is left out.
        for (var tint = 0; tint < markup.Tints.Count; tint++)
            if (Join(tint, family, size, lineHeight, align) is { } blob) yield return new(blob, markup.Tints[tint].Colour);
    }

    SKTextBlob? Join(int tint, Family family, float size, float lineHeight, Align align)
    {
        using var builder = new SKTextBlobBuilder();
        for (var line = 0; line < lines.Count; line++)
        {
            var (from, to, length) = lines[line];
            var shift = align switch { Align.Center => length / -2, Align.End => -length, _ => 0 };
            // Places the baseline 0.3555 em below the line's centre. For the first line at a
            // height of 1.2, that is 0.9555 em from the top.
            var baseline = (line + 0.5f) * lineHeight + HalfCapital;
            while (from < to)
            {
                // A run in the blob has a single font, so it ends where the face or the tint
                // changes.
                var end = from + 1;
                while (end < to && glyphs[end].Face == glyphs[from].Face && glyphs[end].Tint == glyphs[from].Tint) end++;
                if (glyphs[from].Tint == tint)
                {
                    var run = builder.AllocatePositionedRun(family[glyphs[from].Face].At(size), end - from);
                    for (var i = from; i < end; i++)
                    {
                        run.Glyphs[i - from] = glyphs[i].Id;
                        run.Positions[i - from] = new((glyphs[i].X + shift) * size, (glyphs[i].Y + baseline) * size);
                    }
                }
                from = end;
            }
        }
        return builder.Build();
    }

    // ---- breaking lines, in em units

    void Arrange(Markup markup, Weight weight, float room)
    {
        var (text, tint) = (markup.Plain, 0);
        glyphs.Clear();
        lines.Clear();
        (lineStart, pen, gap, longest) = (0, 0, 0, 0);
        var family = families[(int)weight];
        for (var at = 0; at < text.Length;)
        {
            while (tint + 1 < markup.Tints.Count && markup.Tints[tint + 1].From <= at) tint++;
            // Spaces only widen the gap, which Put uses if another piece follows on the line. A
            // zero-width space allows a break without adding width.
            if (LineBreaks.IsBlank(text[at]))
            {
                if (text[at] == '\n') EndLine();
                else if (text[at] == ' ') gap += family.Shape(" ").Length;
                at++;
            }
            else
            {
                var end = LineBreaks.Next(text, at, wholeWords);
                // A piece ends where the colour changes, because all its glyphs get the same tint.
                if (tint + 1 < markup.Tints.Count) end = Math.Min(end, markup.Tints[tint + 1].From);
                // A soft hyphen becomes visible only if the next piece will not fit. The hyphen
                // must be added before Put ends the line.
                if (at > 0 && text[at - 1] == LineBreaks.SoftHyphen && pen + family.Shape(text[at..end]).Length > room)
                    Append(family.Shape("-"), tint);
                Put(family, text[at..end], room, tint);
                at = end;
            }
        }
        // Runs for an empty text too, so there is at least one line, which CaretIn relies on.
        EndLine();
    }

    void Put(Family family, string piece, float room, int tint)
    {
        var word = family.Shape(piece);
        // An empty line is not ended here, or a piece that is too wide would leave a blank line
        // above it.
        if (pen > 0 && pen + gap + word.Length > room) EndLine();
        // By now the line is empty. With a room of 5, a piece of twelve signs of 1 em each is
        // split into 5, 5 and 2. A single text element is placed even if it is too wide, which
        // ends the recursion.
        if (word.Length > room && StringInfo.GetNextTextElementLength(piece) < piece.Length)
        {
            var fits = FitPart(family, piece, room);
            Put(family, piece[..fits], room, tint);
            EndLine();
            Put(family, piece[fits..], room, tint);
            return;
        }
        // Spaces at the start of a line are dropped.
        if (pen > 0) pen += gap;
        gap = 0;
        Append(word, tint);
    }

    void Append(Word word, int tint)
    {
        // Makes shifted copies, since the word is remembered by the family and used again.
        foreach (var glyph in word.Glyphs) glyphs.Add(glyph with { X = glyph.X + pen, Tint = tint });
        pen += word.Length;
    }

    /// <summary>For text without spaces that is longer than a line: the number of characters that fit, at least one.</summary>
    static int FitPart(Family family, string piece, float room)
    {
        var fits = StringInfo.GetNextTextElementLength(piece);
        for (var next = fits; next < piece.Length
            && family.Shape(piece[..next]).Length <= room; next += StringInfo.GetNextTextElementLength(piece, next))
            fits = next;
        return fits;
    }

    void EndLine()
    {
        // A gap still waiting is not counted, so spaces at the end do not shift centred lines.
        lines.Add(new(lineStart, glyphs.Count, pen));
        longest = Math.Max(longest, pen);
        (lineStart, pen, gap) = (glyphs.Count, 0, 0);
    }

    void Forget()
    {
        foreach (var block in blocks.Values) block.Dispose();
        blocks.Clear();
    }

    public void Dispose()
    {
        Forget();
        foreach (var family in families) family.Dispose();
    }
}
